import type { Size } from 'basics/geometry'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { countPathPoints, straightEdges } from './straightPaths'

type Blocks = TrelvoEngine['block']

const one = (name: string) => [`shape/${name}/cornerRadius`]

/** The radii of each shape that has corners, by the end of its type. */
const radii: Readonly<Record<string, readonly string[]>> = {
  rect: ['TL', 'TR', 'BL', 'BR'].map((corner) => `shape/rect/cornerRadius${corner}`),
  polygon: one('polygon'),
  star: one('star'),
  vector_path: one('vector_path'),
}

const kindOf = (api: Blocks, shape: BlockId) => api.getType(shape).replace('//zv.zelvan.ozm/shape/', '')

/** The properties that round a block's corners; none where there are no corners. */
export function radiusProperties(api: Blocks, block: BlockId, shape: BlockId): readonly string[] {
  const kind = kindOf(api, shape)
  const isPlainLine =
    api.isLineOrigin(block) &&
    !(kind === 'vector_path' && countPathPoints(api.getString(shape, 'shape/vector_path/path')) >= 3)
  return isPlainLine ? [] : (radii[kind] ?? [])
}

/** Half the shortest side of a path that is drawn at another size; nothing for a path with curves. */
export function maxCornerRadiusForPath(path: string, drawn: Size, shown: Size): number | undefined {
  const scale = (side: keyof Size) => (drawn[side] > 0 ? shown[side] / drawn[side] : 1)
  const [sx, sy] = [scale('width'), scale('height')]
  const lengths = (straightEdges(path) ?? []).map(([x, y]) => Math.hypot(x * sx, y * sy)).filter((length) => length > 0)
  return lengths.length > 0 ? Math.floor(Math.min(...lengths) / 2) : undefined
}

/** Larger radii would meet before the side ends. */
export function maxCornerRadius(api: Blocks, block: BlockId, shape: BlockId): number {
  const size = { width: api.getWidth(block), height: api.getHeight(block) }
  const shorter = Math.min(size.width, size.height)
  const round = (corners: number) => Math.floor((shorter / corners / 2) * Math.PI)
  switch (kindOf(api, shape)) {
    case 'polygon':
      return round(api.getInt(shape, 'shape/polygon/sides'))
    case 'star':
      return round(2 * api.getInt(shape, 'shape/star/points'))
    case 'vector_path': {
      const drawn = {
        width: api.getFloat(shape, 'shape/vector_path/width'),
        height: api.getFloat(shape, 'shape/vector_path/height'),
      }
      const path = api.getString(shape, 'shape/vector_path/path')
      return maxCornerRadiusForPath(path, drawn, size) ?? Math.floor(shorter / 2)
    }
    default:
      return Math.floor(shorter / 2)
  }
}
