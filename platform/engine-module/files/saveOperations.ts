import type { FileOperations } from 'editor-kit/module'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'
import { contentHash } from '../resources'
import { blocksToText, sceneToText } from '../scene-form'
import { needScene } from '../scenes'
import { persistAddresses, schemeOf } from './addresses'

type SaveOperations = Pick<
  FileOperations,
  'saveSceneToString' | 'saveSceneToArchive' | 'saveBlocksToString' | 'saveBlocksToArchive'
>

const compressions = ['fastest', 'default', 'best'] as const

export function saveOperations(engine: Engine): SaveOperations {
  const { blocks, frame, settings, tasks } = engine
  const noArchive = (): never => {
    throw new Failure('This engine cannot write archives yet.')
  }
  return {
    saveSceneToString: (id, done, { resourceSchemesAllowed, persistenceCallback, compression }) =>
      tasks.start('saveSceneToString', done, async () => {
        const scene = needScene(engine, id)
        frame.layOut()
        const changeAddress = await persistAddresses(
          blocks,
          [scene, blocks.document],
          resourceSchemesAllowed,
          persistenceCallback,
          (uri) => contentHash(engine.resources, uri),
        )
        const kept = settings
          .changed()
          .filter(([, value]) => typeof value !== 'string' || isAllowed(value, resourceSchemesAllowed))
        return sceneToText(blocks, scene, {
          settings: Object.fromEntries(kept),
          changeAddress,
          compression: compression?.format ? (compressions[compression.level ?? 1] ?? 'default') : 'none',
        })
      }),
    saveBlocksToString: (ids, done, allowedSchemes, persistenceCallback) =>
      tasks.start('saveBlocksToString', done, async () => {
        const roots = ids.map((id) => blocks.need(id))
        frame.layOut()
        const changeAddress = await persistAddresses(blocks, roots, allowedSchemes, persistenceCallback, (uri) =>
          contentHash(engine.resources, uri),
        )
        return blocksToText(blocks, roots, changeAddress)
      }),
    saveSceneToArchive: (_scene, done) => tasks.startBytes('saveSceneToArchive', done, noArchive),
    saveBlocksToArchive: (_ids, done) => tasks.startBytes('saveBlocksToArchive', done, noArchive),
  }
}

const isAllowed = (value: string, schemes: readonly string[]) =>
  schemeOf(value) === '' || schemes.includes(schemeOf(value))
