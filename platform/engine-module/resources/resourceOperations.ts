/*
 * Binds the engine's calls about addresses and files to `resources`, with its `buffers` and
 * `resolver`, and to the blocks that use them. Calls with a `done` callback run as named tasks.
 * The rest answer at once, most of them through `answers.results` or `answers.resultLists`.
 */
import { contentTypeOf } from 'editor-kit/incoming'
import type { FileOperations } from 'editor-kit/module'
import type { Engine } from '../Engine'
import { asFailure, Failure } from '../native/Failure'
import { shortened } from './HostFetches'
import { relocate, transientResources, usedMedia } from './usedAddresses'

type ResourceOperations = Pick<
  FileOperations,
  | Extract<
      keyof FileOperations,
      'createBuffer' | 'destroyBuffer' | `${string}BufferData` | `${string}BufferLength` | `${string}Buffers`
    >
  | Extract<keyof FileOperations, `${string}URIResolver${string}`>
  | 'getAbsoluteURI'
  | 'getMimeType'
  | 'getFontMetrics'
  | 'findAllTransientResources'
  | 'findAllMediaURIs'
  | 'getResourceData'
  | 'relocateResource'
>

/** Addresses and what lies behind them. */
export function resourceOperations(engine: Engine): ResourceOperations {
  const { answers, resources, tasks } = engine
  const { buffers, resolver } = resources
  return {
    createBuffer: () => buffers.create(),
    getBufferData: (uri, offset, length) => {
      // This call stands outside `answers.results`, so it catches what `need` throws and answers
      // with a failure itself.
      try {
        // The second number is a length, not an end: 4 and 8 give bytes 4 to 11, or fewer where
        // the buffer ends sooner.
        return buffers.need(uri).slice(offset, offset + length)
      } catch (error) {
        return answers.failure('getBufferData', asFailure(error))
      }
    },
    defaultURIResolver: (uri) => resolver.byDefault(uri),
    getAbsoluteURI: (uri, done) => tasks.start('getAbsoluteURI', done, () => resolver.resolve(uri)),
    getMimeType: (uri, done) =>
      tasks.start('getMimeType', done, async () => contentTypeOf(await resources.read(uri), uri)),
    getFontMetrics: (uri, done) => tasks.start('getFontMetrics', done, () => engine.texts.openFonts.measure(uri)),
    ...answers.results({
      destroyBuffer: (uri) => buffers.destroy(uri),
      setBufferData: (uri, offset, data) => buffers.write(uri, offset, data),
      setBufferLength: (uri, length) => buffers.resize(uri, length),
      getBufferLength: (uri) => buffers.need(uri).length,
      restoreBuffers: (copies) => buffers.restore(copies),
      setURIResolver: (resolve) => resolver.set('plain', resolve),
      setURIResolverAsync: (resolve) => resolver.set('async', resolve),
      getResourceData: (uri, chunkSize, onData) => {
        const bytes = resources.peek(uri)
        if (!bytes) throw new Failure(`"${shortened(uri)}" has not been loaded.`)
        // Written this way round, the check also refuses NaN; a size of 0 would keep the loop
        // below at its start for ever.
        if (!(chunkSize >= 1)) throw new Failure(`A file cannot be read in pieces of ${chunkSize} bytes.`)
        // Ten bytes in pieces of 4 arrive as 4, 4 and 2. A falsy answer from `onData` ends the
        // reading, and an empty file never calls it.
        for (let start = 0; start < bytes.length; start += chunkSize)
          if (!onData(bytes.slice(start, start + chunkSize))) return
      },
      relocateResource: (from, to) => relocate(engine, from, to),
    }),
    ...answers.resultLists({
      cloneBuffers: () => buffers.copies(),
      findAllTransientResources: () => transientResources(engine),
      findAllMediaURIs: () => usedMedia(engine),
    }),
  }
}
