/*
 * Adds a painter that looks up the edited path anew at each painting, so it draws nothing once the
 * mode ends or the selection is not one single block. Places are mapped from the block to the
 * canvas before drawing, which keeps line widths, discs and knobs the same size at any zoom. The
 * outline comes first, then handles, then knobs, so that a knob covers the ends of the lines that
 * meet in it.
 */
import { paintColor } from '../drawing'
import { transformed } from '../drawing/pathSpace'
import type { Engine } from '../Engine'
import { mapPoint, multiply } from '../geometry'
import { Pen } from '../overlays/Pen'
import { findEditedPath } from './editedPath'
import type { PathEditing } from './PathEditing'
import { isSame, nodeAt, toData } from './VectorPath'

/** The edited path with its nodes, and the handles of the selected one. */
export function addPathOverlay(engine: Engine, editing: PathEditing): void {
  engine.painters.overlays.push((painting) => {
    const edited = findEditedPath(engine)
    if (!edited) return
    const { blocks, kit, settings, viewpoint } = engine
    const pen = new Pen(painting, viewpoint.pixelRatio)
    const color = paintColor(kit, blocks, settings.get('highlightColor'))
    const toCanvas = multiply(engine.sceneToCanvas, edited.toScene)
    const outline = kit.Path.MakeFromSVGString(toData(edited.path))
    if (outline) pen.trace(painting.own(transformed(kit, outline, toCanvas)), color, 1.5)

    const { selected } = editing
    const node = selected && nodeAt(edited.path, selected)
    // A handle that lies on its own node counts as none and is not drawn.
    for (const side of ['before', 'after'] as const) {
      if (!node || isSame(node[side], node.point)) continue
      const [from, to] = [mapPoint(toCanvas, node.point), mapPoint(toCanvas, node[side])]
      pen.line(from, to, color)
      pen.disc(to, selected.handle === side ? 5.5 : 4, color)
    }
    for (const { nodes } of edited.path)
      for (const { point } of nodes) {
        const place = mapPoint(toCanvas, point)
        pen.knob(place, { width: 9, height: 9 }, color)
        // Compared by place, so another node at the same spot is filled too. While a handle is
        // selected, its larger disc is the mark instead.
        if (node && isSame(point, node.point) && !selected.handle) pen.disc(place, 3, color)
      }
  })
}
