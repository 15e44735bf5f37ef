/*
 * Reads the grid guides of a page and gives a page a grid of its own. The page's source property
 * decides between two stores: editor settings, which the document's pages share, and properties on
 * the page block. That choice is looked up on every read, so a page on 'Document' follows later
 * changes to the settings, while a 'Custom' page keeps the values written to it.
 */
import type { Color } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

type Design = Pick<TrelvoEngine, 'block' | 'editor'>

export interface GridGuides {
  readonly gridEnabled: boolean
  readonly gridColor: Color
  readonly gridSpacingX: number
  readonly gridSpacingY: number
  readonly gridSnapEnabled: boolean
}

/** Whether a page has a grid of its own or that of the document. */
export function readPageGuidesSource({ block }: Design, page: BlockId): 'Document' | 'Custom' {
  let source: string
  // An engine that throws here counts as 'Document', so callers get a grid instead of an error.
  try {
    source = block.getEnum(page, 'page/guides/source')
  } catch {
    return 'Document'
  }
  if (source === 'Document' || source === 'Custom') return source
  console.warn(
    `readPageGuidesSource: engine returned unknown PageGuidesSource "${source}" for page ${page}; falling back to Document`,
  )
  return 'Document'
}

/** The grid of the whole document. */
export const readGridSettings = ({ editor }: Design): GridGuides => ({
  gridEnabled: editor.getSettingBool('grid/enabled'),
  gridColor: editor.getSettingColor('grid/color'),
  gridSpacingX: editor.getSettingFloat('grid/spacingX'),
  gridSpacingY: editor.getSettingFloat('grid/spacingY'),
  gridSnapEnabled: editor.getSettingBool('grid/snapEnabled'),
})

/** The grid that a page shows. */
export function getGridGuides(engine: Design, page: BlockId): GridGuides {
  const { block } = engine
  if (readPageGuidesSource(engine, page) === 'Document') return readGridSettings(engine)
  try {
    return {
      gridEnabled: block.getBool(page, 'page/guides/gridEnabled'),
      gridColor: block.getColor(page, 'page/guides/gridColor'),
      gridSpacingX: block.getFloat(page, 'page/guides/gridSpacingX'),
      gridSpacingY: block.getFloat(page, 'page/guides/gridSpacingY'),
      gridSnapEnabled: block.getBool(page, 'page/guides/gridSnapEnabled'),
    }
  } catch {
    // When one of the page's properties can't be read, the whole grid comes from the settings, so
    // a result never mixes the two stores.
    return readGridSettings(engine)
  }
}

/** Gives a page a grid of its own that begins as it looked so far. One that has its own keeps it. */
export function setGridGuides(
  engine: Design,
  page: BlockId,
  {
    gridEnabled,
    gridColor,
    gridSpacingX,
    gridSpacingY,
    gridSnapEnabled,
  }: Omit<GridGuides, 'gridColor'> & Partial<GridGuides>,
): void {
  const { block } = engine
  if (readPageGuidesSource(engine, page) === 'Custom') return
  // The values come from the arguments alone. To keep the page's look, a caller passes what
  // getGridGuides gave before this call, since afterwards it reads the page's own properties.
  block.setEnum(page, 'page/guides/source', 'Custom')
  block.setBool(page, 'page/guides/gridEnabled', gridEnabled)
  block.setBool(page, 'page/guides/gridSnapEnabled', gridSnapEnabled)
  block.setFloat(page, 'page/guides/gridSpacingX', gridSpacingX)
  block.setFloat(page, 'page/guides/gridSpacingY', gridSpacingY)
  // Without a colour, the page's colour property stays as it is.
  if (gridColor) block.setColor(page, 'page/guides/gridColor', gridColor)
}
