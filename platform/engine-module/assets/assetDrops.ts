import type { Vec2 } from 'editor-kit/module'
import { isPage } from '../canvas'
import type { Block } from '../document'
import type { Engine } from '../Engine'
import { invert, mapPoint } from '../geometry'
import { blocksAt, pageAt } from '../input'
import { hasPicture } from '../placement'

interface DragRecord {
  /** 0 entered, 1 moves, 2 left and may come back, 3 dropped, 4 over. */
  readonly phase: 0 | 1 | 2 | 3 | 4
  /** Device pixels on the canvas. */
  readonly position: Vec2
  /** 1 for a picture and 2 for a video; only these go into what is there. */
  readonly contentKind: number
  readonly sourceID: string
  readonly assetID: string
}

/** Shows where an asset that is dragged over the canvas would go, and hands its drop to the action for that. */
export function assetDrops(engine: Engine): (drag: DragRecord) => void {
  const { actions, hands, host, screen } = engine
  const drop = async (request: object) => actions.get('asset.drop')?.bridge(JSON.stringify([request]))
  return ({ phase, position, contentKind, sourceID, assetID }) => {
    const point = hands.toScene(position)
    const isThere = phase === 0 || phase === 1 || phase === 3
    const target = isThere && (contentKind === 1 || contentKind === 2) ? frameAt(engine, point) : undefined
    const shown = phase === 3 ? undefined : target
    if (hands.feedback.dropTarget !== shown) {
      hands.feedback.dropTarget = shown
      screen.refreshOverlays()
    }
    if (phase !== 3 || !sourceID || !assetID) return
    const asset = { sourceId: sourceID, assetId: assetID }
    drop({ ...asset, target: target?.id, ...placeOnPage(engine, point) }).catch((error) => host.report(error))
  }
}

/** The front-most frame that takes another picture. A page's own picture is its ground, on which everything lands. */
function frameAt(engine: Engine, point: Vec2): Block | undefined {
  for (const block of blocksAt(engine, point, 0)) {
    if (!isPage(block) && hasPicture(engine, block) && engine.permissions.allows(block, 'fill/change')) return block
  }
  return undefined
}

function placeOnPage(engine: Engine, point: Vec2): { page?: number; pageX: number; pageY: number } {
  const page = pageAt(engine, point)
  const fromScene = page && invert(engine.geometry.toScene(page))
  const { x, y } = fromScene ? mapPoint(fromScene, point) : point
  return { ...(fromScene && { page: page.id }), pageX: x, pageY: y }
}
