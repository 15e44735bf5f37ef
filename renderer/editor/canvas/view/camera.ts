import { dequal } from 'dequal'
import type { TrelvoEngine } from 'editor-kit'
import type { SafeAreaInsets } from 'editor-kit/api'
import type { BlockId } from 'editor-kit/module'

type Engine = Pick<TrelvoEngine, 'block' | 'scene'>

/** The canvas as the engine knows it, and how much of it bars and panels cover. */
export interface Room {
  readonly size: readonly number[]
  readonly insets: SafeAreaInsets
}

export function currentRoom({ block, editor }: Pick<TrelvoEngine, 'block' | 'editor'>): Room | undefined {
  const [camera] = block.findByType('camera')
  if (camera === undefined) return undefined
  const lengths = ['camera/resolution/width', 'camera/resolution/height']
  return { size: lengths.map((length) => block.getFloat(camera, length)), insets: editor.getSafeAreaInsets() }
}

/** Where the camera stands, and how near. */
export interface View {
  readonly zoom: number
  readonly x: number
  readonly y: number
}

export function currentView({ block, scene }: Engine): View | undefined {
  const [camera] = block.findByType('camera')
  if (camera === undefined || scene.get() === null) return undefined
  const zoom = scene.getZoomLevel()
  if (!Number.isFinite(zoom) || zoom <= 0) return undefined
  return { zoom, x: block.getPositionX(camera), y: block.getPositionY(camera) }
}

/** A view that was gone back to, as after a newer version has come, may differ by less than one sees. */
export const isSameView = (a: View, b: View): boolean =>
  Math.abs(a.zoom / b.zoom - 1) < 1e-3 && Math.hypot(a.x - b.x, a.y - b.y) * b.zoom < 1

export function showView({ block, scene }: Engine, { zoom, x, y }: View): void {
  const [camera] = block.findByType('camera')
  if (camera === undefined || scene.get() === null) return
  scene.setZoomLevel(zoom)
  block.setPositionX(camera, x)
  block.setPositionY(camera, y)
}

/** Remembers the view for as long as `pages` tells the same. The returned function goes back to it, if it can. */
export function captureCamera(engine: Engine, pages: () => unknown): () => boolean {
  const view = currentView(engine)
  const before = pages()
  return () => {
    if (!view || !dequal(pages(), before)) return false
    showView(engine, view)
    return true
  }
}

/** Remembers what is selected. The returned function selects it again, also in another version of the same design. */
export function captureSelection({ block }: Pick<Engine, 'block'>): () => void {
  const selected = new Set(block.findAllSelected().map((id) => block.getUUID(id)))
  return () => {
    if (selected.size > 0)
      for (const id of block.findAll()) if (selected.has(block.getUUID(id))) block.setSelected(id, true)
  }
}

/**
 * Remembers view and selection while another version of the same design is loaded. There `page` may lie elsewhere, and is looked
 * at as before. The returned function answers it.
 */
export function captureEditorView(engine: Engine, page?: BlockId): () => BlockId | undefined {
  const { block } = engine
  const view = currentView(engine)
  const selectAgain = captureSelection(engine)
  const uuid = page === undefined ? undefined : block.getUUID(page)
  const placeOf = (id: BlockId | undefined) =>
    id === undefined ? [0, 0] : [block.getGlobalBoundingBoxX(id), block.getGlobalBoundingBoxY(id)]
  const [x, y] = placeOf(page) as [number, number]
  return () => {
    const same = block.findByType('page').find((id) => block.getUUID(id) === uuid)
    const [nextX, nextY] = same === undefined ? [x, y] : (placeOf(same) as [number, number])
    if (view) showView(engine, { ...view, x: view.x + nextX - x, y: view.y + nextY - y })
    selectAgain()
    return same
  }
}
