/*
 * Turns a saved scene string into plain JSON that is equal for pages that look the same, so that
 * its hash can serve as a key. The string is decoded, each element loses the entries that don't
 * show, and the rest is written out again without the prefix and base64 coding it came in. The
 * page itself, found as the root of the first hierarchy, loses more than the blocks on it.
 */
import { isRecord } from 'basics/records'

type Values = Record<string, unknown>

/** What changes without changing how the page looks. */
const unseen = ['block_sorting_order', 'block_scopes', 'disable_selection', 'disable_highlight', 'transform_locked']
/**
 * Dropped for the page alone: on any other block a position does show.
 */
const unseenOfPage = ['block_position', 'clipped']

/** A page's text without what doesn't show. A text of another form stays as it is. */
export function normalizeSceneString(text: string): string {
  const scene = readScene(text)
  const content = scene?.designElements
  if (!isRecord(content) || !Array.isArray(content.designElements)) return text
  const { parents: _, ...kept } = content
  const page = rootOf(content.hierarchies)
  // Without the check for undefined, an element without `entity` would pass for the page when no
  // root is found.
  const designElements = content.designElements.map((element) =>
    isRecord(element) ? withoutUnseen(element, page !== undefined && element.entity === page) : element,
  )
  return JSON.stringify({ ...scene, designElements: { ...kept, designElements } })
}

function readScene(text: string): Values | undefined {
  if (!text.startsWith('OZM1')) return undefined
  try {
    const bytes = Uint8Array.from(atob(text.slice(4)), (letter) => letter.charCodeAt(0))
    // `fatal` makes malformed bytes throw instead of turning into replacement characters, which
    // could make different texts equal. The caller then keeps the raw text.
    const scene: unknown = JSON.parse(new TextDecoder('utf-8', { fatal: true }).decode(bytes))
    return isRecord(scene) ? scene : undefined
  } catch {
    return undefined
  }
}

const rootOf = (hierarchies: unknown): unknown =>
  Array.isArray(hierarchies) && isRecord(hierarchies[0]) ? hierarchies[0].root : undefined

function withoutUnseen(element: Values, isPage: boolean): Values {
  const dropped = new Set(isPage ? [...unseen, ...unseenOfPage] : unseen)
  const shown = Object.entries(isPage ? withoutVisibility(element) : element).filter(([name]) => !dropped.has(name))
  return Object.fromEntries(
    shown.map(([name, value]) => {
      const isCrop = name.startsWith('block_crop_') && typeof value === 'number'
      // Three decimals are kept, so 0.33341 and 0.33338 both become 0.333 and give the same key.
      return [name, isCrop ? Math.round(value * 1000) / 1000 : value]
    }),
  )
}

/** The canvas may show one page at a time; pictures are made of all. */
function withoutVisibility({ properties, ...element }: Values): Values {
  const { visible: _, ...others } = isRecord(properties) ? properties : {}
  return { ...element, properties: others }
}
