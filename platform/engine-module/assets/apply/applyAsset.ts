/*
 * Takes an asset into the design along one of three ways. Scene and template files are read and
 * handed to the loading operations, a page preset makes a page, and everything else becomes blocks
 * that are put on a parent, centred and selected. After each wait the signal is asked, so that a
 * cancelled call goes no further.
 */
import type { AssetPlacement, BlockId, ResultAsset } from 'editor-kit/module'
import { select } from '../../blocks'
import { appendChild, type Block } from '../../document'
import type { Engine } from '../../Engine'
import { applyTemplate, showScene } from '../../files/loadOperations'
import { readSource } from '../../files/readSource'
import { Failure } from '../../native/Failure'
import { centerAt } from '../../placement'
import { currentPage, pagesOf } from '../../scenes'
import { makeBlocks } from './makeBlocks'
import { makePresetPage } from './transformPreset'

const sceneTypes: ReadonlySet<string | undefined> = new Set([
  'application/ozm-scene-string',
  'application/ozm-scene-archive',
  'scene/zip',
])

/** Puts an asset into the design. Answers the new block, or the scene; nothing for assets that only change other blocks. */
export async function applyAsset(
  engine: Engine,
  asset: ResultAsset,
  placement: AssetPlacement | null | undefined,
  signal: AbortSignal,
): Promise<BlockId | undefined> {
  const { meta = {}, payload = {} } = asset
  if (meta.mimeType === 'application/ozm-template-string' || sceneTypes.has(meta.mimeType)) {
    const content = await readSource(engine, meta.uri ?? '')
    signal.throwIfAborted()
    // A scene file answers the id of the scene it shows, a template that of the scene the engine
    // has after it was applied.
    if (sceneTypes.has(meta.mimeType)) return showScene(engine, content, false).id
    applyTemplate(engine, content)
    return engine.scene?.id
  }
  if (payload.transformPreset) return makePresetPage(engine, payload.transformPreset)?.id

  const parent = parentFor(engine, placement)
  const made = await makeBlocks(engine, asset, engine.geometry.size(parent))
  signal.throwIfAborted()
  const [first] = made
  // An empty list means that the asset only changes other blocks, so the selection stays as it is.
  if (!first) return undefined
  const { width, height } = engine.geometry.size(parent)
  for (const block of made) {
    appendChild(engine.blocks, parent, block)
    // Without a wished centre the middle of the parent is taken: 540, 960 on a page of 1080 by
    // 1920.
    centerAt(engine, block, placement?.center ?? { x: width / 2, y: height / 2 })
  }
  select(engine.blocks, made)
  // All new blocks are selected, but the caller learns the id of the first alone.
  return first.id
}

function parentFor(engine: Engine, placement: AssetPlacement | null | undefined): Block {
  const { blocks, scene } = engine
  // A named parent goes before the current page. Without either, or with a scene that has no
  // pages, the call fails below.
  const chosen = placement?.parent ? blocks.need(placement.parent) : scene && currentPage(engine, scene)
  const parent = chosen?.type.name === 'scene' ? pagesOf(engine, chosen)[0] : chosen
  if (!parent) throw new Failure('There is no page that this could be put on.')
  return parent
}
