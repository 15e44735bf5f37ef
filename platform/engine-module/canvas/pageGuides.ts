import type { NativeColor, Vec2 } from 'editor-kit/module'
import type { Block } from '../document'
import type { Engine } from '../Engine'
import type { Box } from '../geometry'

interface PageGrid {
  readonly isShown: boolean
  readonly snaps: boolean
  /** Design units. */
  readonly spacing: Vec2
  readonly color: NativeColor
}

/** The grid of a page: its own, or that of the whole document. */
export function gridOf({ settings }: Engine, { values }: Block): PageGrid {
  if (values['page/guides/source'] === 'Custom')
    return {
      isShown: values['page/guides/gridEnabled'],
      snaps: values['page/guides/gridSnapEnabled'],
      spacing: { x: values['page/guides/gridSpacingX'], y: values['page/guides/gridSpacingY'] },
      color: values['page/guides/gridColor'],
    }
  return {
    isShown: settings.get('grid/enabled'),
    snaps: settings.get('grid/snapEnabled'),
    spacing: { x: settings.get('grid/spacingX'), y: settings.get('grid/spacingY') },
    color: settings.get('grid/color'),
  }
}

/** The part of a page within its safety margin, in the page's coordinates. */
export function safePartOf({ geometry }: Engine, page: Block): Box {
  const { values } = page
  const { width, height } = geometry.size(page)
  const [x, y] = [values['page/safetyInset/left'], values['page/safetyInset/top']]
  return {
    x,
    y,
    width: Math.max(0, width - x - values['page/safetyInset/right']),
    height: Math.max(0, height - y - values['page/safetyInset/bottom']),
  }
}
