/*
 * Translates CSS transforms into the syntax of the SVG transform attribute, where lengths are
 * plain numbers and angles are degrees. plainTransform joins the single properties and the
 * transform into one list of functions, rewrites each through a table, and wraps the result in two
 * moves if there is an origin. Percentages are resolved against the box that the caller chooses.
 */
import type { Size } from '../../../geometry'

export interface Box extends Size {
  readonly x: number
  readonly y: number
}

interface TransformStyle {
  readonly transform?: string
  readonly translate?: string
  readonly rotate?: string
  readonly scale?: string
  readonly origin?: string
}

const degrees: Readonly<Record<string, number>> = { deg: 1, grad: 0.9, rad: 180 / Math.PI, turn: 360 }
/**
 * How many pixels a unit has. Both em and rem count as 16, whatever the font size of the element.
 */
const pixels: Readonly<Record<string, number>> = {
  px: 1,
  pt: 4 / 3,
  pc: 16,
  in: 96,
  cm: 96 / 2.54,
  mm: 96 / 25.4,
  em: 16,
  rem: 16,
}

/**
 * In degrees: ".5turn" gives 0.5 × 360 = 180. A bare number is taken as degrees, and an unknown
 * unit gives 0.
 */
function angle(text = '0'): number {
  const [, number = '0', unit = 'deg'] = /^([-+\d.e]+)([a-z]*)$/i.exec(text) ?? []
  return Number(number) * (degrees[unit || 'deg'] ?? 0)
}

function length(text: string | undefined, whole: number): number {
  // The number is matched lazily, or it would swallow the e of em: "2em" is 2 and em, hence 32.
  const [, number = '0', unit = ''] = /^([-+\d.e]+?)([a-z]*|%)$/i.exec(text ?? '') ?? []
  return Number(number) * (unit === '%' ? whole / 100 : (pixels[unit || 'px'] ?? 0))
}

const share = (text = '1') => (text.endsWith('%') ? Number.parseFloat(text) / 100 : Number(text))

type Write = (values: readonly string[], box: Size) => string

/**
 * Keys are in lower case, as the lookup is. Functions in three dimensions lose their depth.
 */
const functions: Readonly<Record<string, Write>> = {
  translate: ([x, y], box) => `translate(${length(x, box.width)} ${length(y, box.height)})`,
  translatex: ([x], box) => `translate(${length(x, box.width)} 0)`,
  translatey: ([y], box) => `translate(0 ${length(y, box.height)})`,
  translate3d: ([x, y], box) => `translate(${length(x, box.width)} ${length(y, box.height)})`,
  rotate: ([turn, ...centre]) => `rotate(${[angle(turn), ...centre].join(' ')})`,
  rotatez: ([turn]) => `rotate(${angle(turn)})`,
  scale: ([x, y = x]) => `scale(${share(x)} ${share(y)})`,
  scalex: ([x]) => `scale(${share(x)} 1)`,
  scaley: ([y]) => `scale(1 ${share(y)})`,
  scale3d: ([x, y]) => `scale(${share(x)} ${share(y)})`,
  // The attribute has no function that skews both ways at once, so a matrix does it.
  skew: ([x, y]) => `matrix(1 ${tangent(y)} ${tangent(x)} 1 0 0)`,
  skewx: ([x]) => `skewX(${angle(x)})`,
  skewy: ([y]) => `skewY(${angle(y)})`,
  matrix: (values) => `matrix(${values.join(' ')})`,
  // The sixteen values go column by column; these six places are the flat part of them.
  matrix3d: (values) => `matrix(${[0, 1, 4, 5, 12, 13].map((place) => values[place]).join(' ')})`,
}

const tangent = (text?: string) => Math.tan((angle(text) * Math.PI) / 180)

/** What styles do to the place of an element, as the attribute that every program knows. `box` is what percentages are of. */
export function plainTransform({ transform = '', translate, rotate, scale, origin }: TransformStyle, box: Box): string {
  // The order matters: CSS applies translate, rotate and scale in this sequence, ahead of the
  // transform.
  const written = [
    translate && `translate(${translate.trim().replace(/\s+/g, ',')})`,
    rotate && `rotate(${rotate})`,
    scale && `scale(${scale.trim().replace(/\s+/g, ',')})`,
    transform,
  ].join(' ')
  const steps = [...written.matchAll(/([a-z\d]+)\(([^()]*)\)/gi)].map(([, name = '', values = '']) =>
    functions[name.toLowerCase()]?.(values.split(/[\s,]+/).filter(Boolean), box),
  )
  if (steps.length === 0) return ''
  const { x, y } = originIn(origin, box)
  // Turning by 180 degrees around the right of a 10 by 10 box at 0 0 gives translate(10 5)
  // rotate(180) translate(-10 -5). Unknown functions have left undefined behind, which the next
  // line filters out.
  const around = x || y ? [`translate(${x} ${y})`, ...steps, `translate(${-x} ${-y})`] : steps
  return around.filter(Boolean).join(' ')
}

const places: Readonly<Record<string, string>> = { left: '0%', top: '0%', center: '50%', right: '100%', bottom: '100%' }

function originIn(origin: string | undefined, box: Box): { readonly x: number; readonly y: number } {
  if (!origin) return { x: 0, y: 0 }
  const words = origin.trim().toLowerCase().split(/\s+/)
  // The vertical word may come first: "top right" is turned into "right top" before x and y are
  // read.
  const isSwapped = /^(?:top|bottom)$/.test(words[0] ?? '') || /^(?:left|right)$/.test(words[1] ?? '')
  const [x = '50%', y = '50%'] = (isSwapped ? words.toReversed() : words).map((word) => places[word] ?? word)
  return { x: box.x + length(x, box.width), y: box.y + length(y, box.height) }
}
