import type { BlendMode, CanvasKit, Image, Path, PathOp } from 'canvaskit-wasm'
import type { Letters } from '../../drawing'
import { flat, identity, type Matrix, multiply } from '../../geometry'
import type { Drawn, Item, Look, Photo, Shape, Stroke, Writing } from './items'
import type { NotedPaint } from './PaintBook'
import type { Clip, Drawing, Layer, Step } from './steps'

export interface Arranging {
  readonly kit: CanvasKit
  /** Deletes a path when the page is written. */
  readonly own: (path: Path) => Path
  readonly fonts: LetterShapes
  readonly pictures: { isSolid(image: Image): boolean }
  /** Names of the ways to mix that can be told. */
  readonly blends: ReadonlySet<string>
}

export interface LetterShapes {
  /** Whether letters may stay letters in a file for others. */
  readonly mayBePrinted: (letters: Letters) => boolean
  /** Nothing for letters whose font tells no outlines. */
  readonly outlinesOf: (letters: Letters) => Path | undefined
  /** The layers of emoji, from back to front; nothing for letters that are in the colour of their text. */
  readonly layersOf: (letters: Letters) => readonly ColoredOutline[] | undefined
}

export interface ColoredOutline {
  readonly path: Path
  /** None is that of the text. */
  readonly color?: Float32Array
}

/**
 * Makes of a page's steps what other programs can be told. They know no letters that are cut out of a gradient, for one: what is
 * mixed with a layer in the drawing library's ways becomes something that is clipped here. `isFlat`: for programs that know no
 * transparency at all. What lets something through is drawn together with that.
 */
export function arrangePage(arranging: Arranging, steps: readonly Step[], isFlat = false): readonly Item[] {
  let items: readonly Item[] = []
  const isClear = (item: Item) => letsThrough(arranging, item)
  const withGround = (index: number): Drawn => ({ ...drawn(joined(steps.slice(0, index + 1))), within: steps[index]! })
  for (const [index, step] of steps.entries()) {
    const next = arrange(arranging, items, step)
    const isTold = next && !(isFlat && next.slice(items.length).some(isClear))
    items = isTold ? next : [...items, withGround(index)]
  }
  return saidOnce(items)
}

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

const plain = { clips: [], opacity: 1, blend: 'Normal' } as const

export const joined = (steps: readonly Step[]): Layer => ({ type: 'layer', steps, map: identity, clips: [] })

/** The items with another step above them, or nothing when that can't be told. */
function arrange(arranging: Arranging, items: readonly Item[], step: Step): readonly Item[] | undefined {
  const next = itemsOf(arranging, step)
  const mode = modeOf(arranging.kit, step)
  // Words only say what others show.
  const [words, shown] = [items.filter(isUnseen), items.filter((item) => !isUnseen(item))]
  switch (mode) {
    case 'SrcIn': {
      const area = areaOf(arranging, shown)
      return area && [...words, ...next.map((item) => clipped(item, { ...area, isAround: false }))]
    }
    case 'Clear':
    case 'DstOut': {
      const area = areaOf(arranging, next)
      return area && [...words, ...shown.map((item) => clipped(item, { ...area, isAround: true }))]
    }
    default:
      return mode === 'SrcOver' || arranging.blends.has(mode) ? [...items, ...next] : undefined
  }
}

const isUnseen = (item: Item): item is Writing => item.type === 'writing' && !item.look

const clipped = (item: Item, clip: Clip): Item => ({ ...item, clips: [clip, ...item.clips] })

/** PDF has the same ways to mix, under the same names. */
const inkBlends = ['Multiply', 'Screen', 'Darken', 'Lighten', 'Overlay', 'HardLight', 'SoftLight']
/** These give other colours where inks are mixed in place of light. */
const lightBlends = 'ColorDodge ColorBurn Difference Exclusion Hue Saturation Color Luminosity'.split(' ')

/** What other programs can mix: for screens, or for a press. */
export const blendsFor = (isPress: boolean): ReadonlySet<string> =>
  new Set(isPress ? inkBlends : [...inkBlends, ...lightBlends])

/** The name of the way in which a step is mixed with what lies beneath. */
function modeOf(kit: CanvasKit, step: Step): string {
  if (step.type === 'words') return 'SrcOver'
  if (step.paint?.isBlended) return 'Own'
  const given = step.type === 'drawing' && step.method === 'drawColor' ? step.parameters[1] : undefined
  const mode = (given as BlendMode | undefined) ?? step.paint?.mode
  const named = Object.entries(kit.BlendMode).find(([, value]) => value === mode)
  return named?.[0] ?? 'SrcOver'
}

function itemsOf(arranging: Arranging, step: Step): readonly Item[] {
  if (step.type === 'words') return [{ ...plain, ...step, type: 'writing' }]
  const items = step.type === 'layer' ? layerItems(arranging, step) : drawingItems(arranging, step)
  return items ?? [drawn(step)]
}

/** Its clips are told all the same, so that edges stay sharp. */
function drawn(step: Drawing | Layer): Drawn {
  const { clips } = step
  return {
    ...plain,
    type: 'drawn',
    step: { ...step, clips: [] },
    clips,
    writings: step.type === 'layer' ? wordsIn(step) : [],
  }
}

const wordsIn = ({ steps }: Layer): readonly Writing[] =>
  steps.flatMap((step) => {
    if (step.type === 'layer') return wordsIn(step)
    return step.type === 'words' ? { ...plain, ...step, type: 'writing' as const } : []
  })

function layerItems(arranging: Arranging, { clips, paint, steps }: Layer): readonly Item[] | undefined {
  if (paint?.isStrange) return undefined
  let items: readonly Item[] | undefined = []
  for (const step of steps) items = items && arrange(arranging, items, step)
  if (!items) return undefined
  const opacity = paint?.color[3] ?? 1
  const mode = paint ? modeOf(arranging.kit, { type: 'layer', paint, steps, clips, map: identity }) : 'SrcOver'
  const blend = arranging.blends.has(mode) ? mode : 'Normal'
  const cut = (item: Item): Item => ({ ...item, clips: [...clips, ...item.clips] })
  const [words, shown] = [items.filter(isUnseen), items.filter((item) => !isUnseen(item))]
  const isAlone = shown.length === 1 && shown[0]!.blend === 'Normal'
  if (isAlone) return [...words, { ...shown[0]!, blend, opacity: shown[0]!.opacity * opacity }].map(cut)
  if (opacity === 1 && blend === 'Normal' && shown.every((item) => item.blend === 'Normal')) return items.map(cut)
  return [{ type: 'group', items, clips, opacity, blend }]
}

function drawingItems(arranging: Arranging, drawing: Drawing): readonly Item[] | undefined {
  const { clips, map, method, paint, parameters, told } = drawing
  if (paint?.isStrange) return undefined
  const [thing, left, top] = parameters
  if (method === 'drawImageOptions') {
    const place = multiply(map, { ...identity, e: Number(left), f: Number(top) })
    return [
      {
        ...plain,
        type: 'photo',
        image: thing as Image,
        map: place,
        clips,
        isMade: true,
        opacity: paint?.color[3] ?? 1,
      },
    ]
  }
  if (!paint) return undefined
  if (method === 'drawTextBlob' && told?.type === 'letters')
    return writingItems(arranging, drawing, told.letters, paint)
  const path = pathOf(arranging, drawing)
  return path && shapeItems({ path, map, clips }, paint)
}

/** The outline of what is drawn, but for letters. */
function pathOf({ kit, own }: Arranging, { method, parameters }: Drawing): Path | undefined {
  const [thing] = parameters
  const build = () => new kit.PathBuilder()
  switch (method) {
    case 'drawPath':
      return thing as Path
    case 'drawRect':
      return own(
        build()
          .addRect(thing as Float32Array)
          .detachAndDelete(),
      )
    case 'drawRRect':
      return own(
        build()
          .addRRect(thing as Float32Array)
          .detachAndDelete(),
      )
    default:
      return undefined
  }
}

type Outline = Pick<Shape, 'path' | 'map' | 'clips'>

function shapeItems({ clips, map, path }: Outline, paint: NotedPaint): readonly Item[] | undefined {
  const stroke = paint.isStroke ? strokeOf(paint) : undefined
  const opacity = paint.shader ? (paint.color[3] ?? 1) : 1
  if (paint.shader?.type === 'picture') {
    if (stroke) return undefined
    const { image, isMade, map: place } = paint.shader
    const photo: Photo = { ...plain, type: 'photo', image, map: multiply(map, place), clips, opacity, isMade }
    return [clipped(photo, { path, map, isAround: false })]
  }
  const look = lookOf(paint, map)
  return look && [{ ...plain, type: 'shape', path, map, clips, opacity, look, ...(stroke && { stroke }) }]
}

function lookOf({ color, shader }: NotedPaint, map: Matrix): Look | undefined {
  if (!shader) return { type: 'color', color }
  if (shader.type === 'color') return shader
  return shader.type === 'gradient' ? { type: 'gradient', gradient: shader, map } : undefined
}

const strokeOf = ({ dashes, paint }: NotedPaint): Stroke => ({
  width: paint.getStrokeWidth(),
  cap: paint.getStrokeCap().value,
  join: paint.getStrokeJoin().value,
  miter: paint.getStrokeMiter(),
  dashes: dashes?.lengths ?? [],
  offset: dashes?.offset ?? 0,
})

function writingItems(
  arranging: Arranging,
  { clips, map }: Drawing,
  letters: Letters,
  paint: NotedPaint,
): readonly Item[] | undefined {
  const layers = arranging.fonts.layersOf(letters)
  if (layers)
    return layers.flatMap(
      ({ path, color }) => shapeItems({ path, map, clips }, color ? { ...paint, color } : paint) ?? [],
    )
  const look = paint.isStroke || !arranging.fonts.mayBePrinted(letters) ? undefined : lookOf(paint, map)
  if (look)
    return [{ ...plain, type: 'writing', letters, map, clips, look, opacity: paint.shader ? paint.color[3]! : 1 }]
  const path = arranging.fonts.outlinesOf(letters)
  return path && shapeItems({ path, map, clips }, paint)
}

/** What items cover, in the page's coordinates; nothing where one lets something through or can't say. */
function areaOf(arranging: Arranging, items: readonly Item[]): Pick<Clip, 'path' | 'map'> | undefined {
  const { kit, own } = arranging
  let all: Path | undefined
  for (const item of items) {
    const path = solidPath(arranging, item)
    if (!path) return undefined
    all = all ? joinedPath(arranging, all, path, kit.PathOp.Union) : path
  }
  return { path: all ?? own(new kit.PathBuilder().detachAndDelete()), map: identity }
}

function solidPath(arranging: Arranging, item: Item): Path | undefined {
  const { kit, own } = arranging
  if ((item.type !== 'shape' && item.type !== 'writing') || item.opacity < 1 || !isSolid(item.look)) return undefined
  const outline = item.type === 'shape' ? item.path : arranging.fonts.outlinesOf(item.letters)
  const covered = outline && item.type === 'shape' && item.stroke ? stroked(kit, outline, item.stroke) : outline
  if (!covered) return undefined
  const place = (path: Path, map: Matrix) => own(new kit.PathBuilder(path).transform(flat(map)).detachAndDelete())
  return item.clips.reduce(
    (path: Path, clip) => {
      const op = clip.isAround ? kit.PathOp.Difference : kit.PathOp.Intersect
      return joinedPath(arranging, path, place(clip.path, clip.map), op)
    },
    place(covered, item.map),
  )
}

/** The first of them where the library can't join both. */
function joinedPath({ kit, own }: Arranging, one: Path, other: Path, op: PathOp): Path {
  const joined = kit.Path.MakeFromOp(one, other, op)
  return joined ? own(joined) : one
}

function isSolid(look: Look | undefined): boolean {
  const colors = look?.type === 'gradient' ? look.gradient.colors : look ? [look.color] : []
  return colors.length > 0 && colors.every((color) => color[3] === 1)
}

function stroked(kit: CanvasKit, path: Path, { cap, dashes, join, miter, width }: Stroke): Path | undefined {
  if (dashes.length > 0) return undefined
  const at = <Value extends { readonly value: number }>(values: object, value: number) =>
    Object.values(values).find((one: Value) => one.value === value) as Value
  return (
    path.makeStroked({ width, miter_limit: miter, cap: at(kit.StrokeCap, cap), join: at(kit.StrokeJoin, join) }) ??
    undefined
  )
}

/** All that is to be read, for a page that is a picture. */
export const wordsOf = (items: readonly Item[]): readonly Writing[] =>
  items.flatMap((item) => {
    if (item.type === 'group') return wordsOf(item.items)
    if (item.type === 'drawn') return item.writings
    if (item.type !== 'writing') return []
    const { look: _, ...words } = item
    return words
  })

/** A text is drawn several times over for its stroke and shadow, but read once. */
function saidOnce(items: readonly Item[]): readonly Item[] {
  const said = new Set<string>()
  const collect = (items: readonly Item[]) => {
    for (const item of items) {
      if (item.type === 'writing' && item.look) said.add(placeOfWords(item))
      if (item.type === 'group') collect(item.items)
    }
  }
  collect(items)
  const isNew = (writing: Writing) => {
    const place = placeOfWords(writing)
    return !said.has(place) && Boolean(said.add(place))
  }
  const kept = (items: readonly Item[]): readonly Item[] =>
    items.flatMap((item): Item | readonly Item[] => {
      if (item.type === 'group') return { ...item, items: kept(item.items) }
      if (item.type === 'drawn') return { ...item, writings: item.writings.filter(isNew) }
      return isUnseen(item) && !isNew(item) ? [] : item
    })
  return kept(items)
}

function placeOfWords({ letters, map }: Writing): string {
  const [, , x = 0, y = 0] = letters.forms
  const places = [map.a * x + map.c * y + map.e, map.b * x + map.d * y + map.f].map(Math.round)
  return `${places.join(' ')} ${letters.texts.join('')}`
}
