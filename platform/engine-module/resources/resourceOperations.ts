import type { FileOperations } from 'editor-kit/module'
import type { Engine } from '../Engine'
import { asFailure, Failure } from '../native/Failure'
import { Buffers } from './Buffers'

export type ResourceOperations = Pick<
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

/** Addresses and what lies behind them. Only what the engine holds itself can be read yet. */
export function resourceOperations(engine: Engine): ResourceOperations {
  const { answers, settings, tasks } = engine
  const buffers = new Buffers()
  const unready = (): never => {
    throw new Failure('This engine cannot read resources yet.')
  }
  const resolve = (uri: string) =>
    /^[a-z][a-z0-9+.-]*:/i.test(uri) ? uri : `${settings.get('basePath').replace(/\/*$/, '/')}${uri}`
  const bytesOf = (uri: string) => engine.host.files.get(uri) ?? buffers.need(uri)

  return {
    createBuffer: () => buffers.create(),
    getBufferData: (uri, offset, length) => {
      try {
        return buffers.need(uri).slice(offset, offset + length)
      } catch (error) {
        return answers.failure('getBufferData', asFailure(error))
      }
    },
    defaultURIResolver: resolve,
    getAbsoluteURI: (uri, done) => tasks.start('getAbsoluteURI', done, () => resolve(uri)),
    getMimeType: (_uri, done) => tasks.start('getMimeType', done, unready),
    getFontMetrics: (_uri, done) => tasks.start('getFontMetrics', done, unready),
    ...answers.results({
      destroyBuffer: (uri) => buffers.destroy(uri),
      setBufferData: (uri, offset, data) => buffers.write(uri, offset, data),
      setBufferLength: (uri, length) => buffers.resize(uri, length),
      getBufferLength: (uri) => buffers.need(uri).length,
      restoreBuffers: (copies) => buffers.restore(copies),
      setURIResolver: () => {},
      setURIResolverAsync: () => {},
      getResourceData: (uri, chunkSize, onData) => {
        const bytes = bytesOf(uri)
        for (let start = 0; start < bytes.length; start += chunkSize)
          if (!onData(bytes.slice(start, start + chunkSize))) return
      },
      relocateResource: () => {},
    }),
    ...answers.resultLists({
      cloneBuffers: () => buffers.copies(),
      findAllTransientResources: () => [],
      findAllMediaURIs: () => [],
    }),
  }
}
