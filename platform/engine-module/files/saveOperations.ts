/*
 * Writes a scene or chosen blocks as a text or as an archive. Each operation resolves its ids,
 * lays everything out so that the saved values are settled, sorts out the resource addresses and
 * then writes the text with those addresses exchanged. For texts `persistAddresses` supplies the
 * exchange, for archives `writeArchive` does.
 */
import type { FileOperations } from 'editor-kit/module'
import { withEverything } from '../document'
import type { Engine } from '../Engine'
import { addressesOf } from '../resources'
import { blocksToText, OwnTexts, sceneToText } from '../scene-form'
import { needScene } from '../scenes'
import { buffersFor, persistAddresses, schemeOf } from './addresses'
import { writeArchive } from './archive'

type SaveOperations = Pick<
  FileOperations,
  'saveSceneToString' | 'saveSceneToArchive' | 'saveBlocksToString' | 'saveBlocksToArchive'
>

/**
 * The position is the compression level: 0 is fastest, 2 is best. A missing level counts as 1, and
 * one outside the list, such as 7, falls back to default. Without a format nothing is compressed
 * at all.
 */
const compressions = ['fastest', 'default', 'best'] as const

export function saveOperations(engine: Engine): SaveOperations {
  const { blocks, frame, settings, tasks } = engine
  /** Only engines that save at all have to follow what changes. */
  let texts: OwnTexts | undefined
  // Starts from the changed settings only; the rest never reach the saved text.
  const keptSettings = (isKept: (value: unknown) => boolean) =>
    Object.fromEntries(settings.changed().filter(([, value]) => isKept(value)))
  return {
    saveSceneToString: (id, done, { resourceSchemesAllowed, persistenceCallback, compression }) =>
      tasks.start('saveSceneToString', done, async () => {
        const scene = needScene(engine, id)
        frame.layOut()
        // The document block is saved along with the scene, so its addresses have to be persisted
        // too.
        const roots = [scene, blocks.document]
        const changeAddress = await persistAddresses(engine, roots, resourceSchemesAllowed, persistenceCallback)
        // Buffers travel inside the text only if nobody else looks after them: no callback to
        // store them and no permission to leave their addresses as they are.
        const keepsBuffers = !persistenceCallback && !resourceSchemesAllowed.includes('buffer')
        // Made at the first save of a scene to a string and shared by the later ones. The other
        // operations do without it.
        texts ??= new OwnTexts(blocks)
        return sceneToText(blocks, scene, {
          texts,
          settings: keptSettings((value) => typeof value !== 'string' || isAllowed(value, resourceSchemesAllowed)),
          changeAddress,
          ...(keepsBuffers && (await buffersFor(engine, roots))),
          compression: compression?.format ? (compressions[compression.level ?? 1] ?? 'default') : 'none',
        })
      }),
    saveBlocksToString: (ids, done, allowedSchemes, persistenceCallback) =>
      tasks.start('saveBlocksToString', done, async () => {
        // All ids are resolved before anything else, so one that fails stops the save before an
        // address is passed to the callback.
        const roots = ids.map((id) => blocks.need(id))
        frame.layOut()
        const changeAddress = await persistAddresses(engine, roots, allowedSchemes, persistenceCallback)
        return blocksToText(blocks, roots, changeAddress)
      }),
    saveSceneToArchive: (id, done) =>
      tasks.startBytes('saveSceneToArchive', done, () => {
        const scene = needScene(engine, id)
        frame.layOut()
        const members = [blocks.document, ...withEverything(blocks, scene)]
        // Addresses among the settings mean something in this window alone.
        const kept = keptSettings((value) => typeof value !== 'string' || schemeOf(value) === '')
        // The text is written in a callback because it needs `changeAddress`, which only
        // `writeArchive` can give.
        return writeArchive(engine, addressesOf(members), (changeAddress) =>
          sceneToText(blocks, scene, { settings: kept, changeAddress }),
        )
      }),
    saveBlocksToArchive: (ids, done) =>
      tasks.startBytes('saveBlocksToArchive', done, () => {
        const roots = ids.map((id) => blocks.need(id))
        frame.layOut()
        // Unlike for a scene, the document block is left out here.
        const members = roots.flatMap((root) => withEverything(blocks, root))
        return writeArchive(engine, addressesOf(members), (changeAddress) => blocksToText(blocks, roots, changeAddress))
      }),
  }
}

/**
 * Asked for strings only; `keptSettings` lets other values pass before it gets here.
 */
const isAllowed = (value: string, schemes: readonly string[]) =>
  schemeOf(value) === '' || schemes.includes(schemeOf(value))
