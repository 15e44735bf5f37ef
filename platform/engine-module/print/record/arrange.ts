import { overlap } from 'basics/geometry'
import { identity, union } from '../../geometry'
import type { Arranging } from './Arranging'
import { areaOf, hide, isSolid } from './areaOf'
import { liesIn } from './boxes'
import { drawingItems } from './drawingItems'
import { clipped, drawn, type Item, plain } from './items'
import { boxOf } from './stepBoxes'
import type { Layer, Step } from './steps'
import { isUnseen, saidOnce } from './words'

/**
 * Makes of a page's steps what other programs can be told. They know no letters that are cut out of a gradient, for one: what is
 * mixed with a layer in the drawing library's ways becomes something that is clipped here. `isFlat`: for programs that know no
 * transparency at all. What lets something through is drawn together with that.
 */
export async function arrangePage(
  arranging: Arranging,
  steps: readonly Step[],
  isFlat: boolean,
): Promise<readonly Item[]> {
  let parts: Part[] = []
  for (const [index, step] of steps.entries()) {
    await arranging.pauses.take()
    const isLaid = blendOf(arranging, modeOf(step)) !== undefined
    const items = isLaid ? [] : parts.flatMap(({ items }) => items)
    const isTold = addTo(arranging, items, step)
    if (isTold && !isLaid) parts = [{ steps: steps.slice(0, index + 1), items }]
    else if (isTold && !(isFlat && items.some((item) => letsThrough(arranging, item))))
      parts.push({ steps: [step], items })
    else if (step.type !== 'words') {
      const isOpaque = isFlat || parts.some(({ items }) => hide(arranging, items, boxOf(arranging.kit, step)))
      if (isOpaque) parts.push({ steps: [step], items: [{ ...drawn(step), beneath: steps.slice(0, index) }] })
      else parts = joined(arranging, parts, step)
    }
  }
  return saidOnce(parts.flatMap(({ items }) => items))
}

/** Some steps, and the items that were made of them. */
interface Part {
  readonly steps: readonly Step[]
  readonly items: readonly Item[]
}

/** What lies below a step shows through its picture and would be there twice, so both become one. */
function joined({ kit }: Arranging, parts: readonly Part[], step: Step): Part[] {
  let box = boxOf(kit, step)
  let met: readonly Part[] = []
  for (;;) {
    const next = parts.filter(({ steps }) => steps.some((step) => overlap(boxOf(kit, step), box)))
    if (next.length === met.length) break
    met = next
    box = union([box, ...met.flatMap(({ steps }) => steps.map((step) => boxOf(kit, step)))])
  }
  const steps = [...met.flatMap(({ steps }) => steps), step]
  return [...parts.filter((part) => !met.includes(part)), { steps, items: [pictureOf(steps)] }]
}

const pictureOf = (steps: readonly Step[]): Item => drawn({ type: 'layer', steps, map: identity, clips: [] })

/** The same where nothing can be told; the words are there to be read. */
export const asOnePicture = (steps: readonly Step[]): readonly Item[] => saidOnce([pictureOf(steps)])

/** PDF has the same ways to mix, under the same names. */
const inkBlends = ['Multiply', 'Screen', 'Darken', 'Lighten', 'Overlay', 'HardLight', 'SoftLight']
/** These give other colours where inks are mixed in place of light. */
const lightBlends = 'ColorDodge ColorBurn Difference Exclusion Hue Saturation Color Luminosity'.split(' ')

/** What other programs can mix: for screens, or for a press. */
export const blendsFor = (isPress: boolean): ReadonlySet<string> =>
  new Set(isPress ? inkBlends : [...inkBlends, ...lightBlends])

/** Something can be seen through it. */
function letsThrough({ pictures }: Arranging, item: Item): boolean {
  if (item.opacity < 1 || item.blend !== 'Normal') return true
  switch (item.type) {
    case 'shape':
      return !isSolid(item.look)
    case 'writing':
      return item.look !== undefined && !isSolid(item.look)
    case 'photo':
      return !pictures.isSolid(item.image)
    case 'group':
    case 'drawn':
      return true
    default:
      return item satisfies never
  }
}

/** Lays a step on what lies there already. Leaves all as it is and answers no where that can't be told. */
function addTo(arranging: Arranging, items: Item[], step: Step): boolean {
  const next = itemsOf(arranging, step)
  const mode = modeOf(step)
  const blend = blendOf(arranging, mode)
  if (blend) {
    items.push(...next.map((item) => (blend === 'Normal' || isUnseen(item) ? item : { ...item, blend })))
    return true
  }
  // Words only say what others show.
  const [words, shown] = [items.filter(isUnseen), items.filter((item) => !isUnseen(item))]
  const isInside = mode === 'SrcIn'
  const colored = isInside ? inLookOf(next, shown) : undefined
  if (colored) {
    items.splice(0, items.length, ...words, ...colored)
    return true
  }
  if (!isInside && mode !== 'DstOut' && mode !== 'Clear') return false
  const area = areaOf(arranging, isInside ? shown : next)
  if (!area) return false
  const left = (isInside ? next : shown).map((item) => clipped(item, { ...area, isAround: !isInside }))
  items.splice(0, items.length, ...words, ...left)
  return true
}

/** Letters and shapes that a gradient is laid into stay what they are, and take its look. */
function inLookOf([ground, ...others]: readonly Item[], shown: readonly Item[]): readonly Item[] | undefined {
  const isPlain = ground?.type === 'shape' && !ground.stroke && ground.opacity === 1 && isSolid(ground.look)
  if (!isPlain || ground.clips.length > 0 || others.length > 0) return undefined
  const colored = shown.flatMap((item) => {
    if ((item.type !== 'shape' && item.type !== 'writing') || item.opacity < 1 || !isSolid(item.look)) return []
    return liesIn(item, ground) ? [{ ...item, look: ground.look }] : []
  })
  return colored.length === shown.length ? colored : undefined
}

/** What other programs call it, if they know it. */
const blendOf = ({ blends }: Arranging, mode: string): string | undefined => {
  if (mode === 'SrcOver') return 'Normal'
  return blends.has(mode) ? mode : undefined
}

/** The library's name for how a step is mixed with what lies beneath; that of a program is its own. */
function modeOf(step: Step): string {
  if (step.type === 'words') return 'SrcOver'
  // Colours everything that is there, and has no edges.
  return step.type === 'drawing' && step.method === 'drawColor' ? 'Own' : (step.paint?.mode ?? 'SrcOver')
}

function itemsOf(arranging: Arranging, step: Step): readonly Item[] {
  if (step.type === 'words') return [{ ...plain, ...step, type: 'writing' }]
  const items = step.type === 'layer' ? layerItems(arranging, step) : drawingItems(arranging, step)
  return items ?? [drawn(step)]
}

function layerItems(arranging: Arranging, { clips, paint, steps }: Layer): readonly Item[] | undefined {
  if (paint?.isStrange) return undefined
  const items: Item[] = []
  if (!steps.every((step) => addTo(arranging, items, step))) return undefined
  const opacity = paint?.color[3] ?? 1
  const cut = (item: Item): Item => ({ ...item, clips: [...clips, ...item.clips] })
  const [words, shown] = [items.filter(isUnseen), items.filter((item) => !isUnseen(item))]
  const [first, ...others] = shown
  if (!first) return words.map(cut)
  if (others.length === 0 && first.blend === 'Normal')
    return [...words, { ...first, opacity: first.opacity * opacity }].map(cut)
  const isPlain = opacity === 1 && (paint?.mode ?? 'SrcOver') === 'SrcOver'
  if (isPlain && shown.every((item) => item.blend === 'Normal')) return items.map(cut)
  return [{ ...plain, type: 'group', items, clips, opacity }]
}
