import { writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import CanvasKitInit, { type Path, type PathOp } from 'canvaskit-wasm'
import {
  type Drawing,
  fileIcons,
  generalIcons,
  pluginIcons,
  type Step,
} from 'editor-kit/ui/design-system/icon-sheets/drawings'
import { createElement } from 'react'
import { renderToStaticMarkup } from 'react-dom/server'
import { projectRoot } from './typescript/areas.mjs'

/**
 * Turns the drawings of the editor's icons into the outlines that its sheets hold. Run it after a change of a drawing:
 * `npm run script -- tools/draw-icons.ts`, and look at them in `/parts.html?part=Icons`.
 */

const kit = await CanvasKitInit()
const pen = { cap: kit.StrokeCap.Round, join: kit.StrokeJoin.Round }

async function outlinesOf(drawings: Readonly<Record<string, Drawing>>): Promise<Record<string, string>> {
  const outlines: Record<string, string> = {}
  for (const [name, drawing] of Object.entries(drawings)) outlines[name] = await outlineOf(drawing)
  return outlines
}

async function outlineOf(drawing: Drawing): Promise<string> {
  const [first, ...later] = drawing
  // A combination can lose curves that barely meet: a drawing of the library that stands alone goes through none.
  const [start, steps] = first?.kind === 'library' ? [await areaOf(first), later] : [parse('M0 0'), drawing]
  let ink = start
  for (const step of steps) {
    const takesAway = step.kind === 'clear' || step.kind === 'clearLine'
    ink = combine(ink, await areaOf(step), takesAway ? kit.PathOp.Difference : kit.PathOp.Union)
  }
  return textOf(ink, sharpeningShift(ink))
}

async function areaOf(step: Step): Promise<Path> {
  if (step.kind === 'library') return parse(await libraryPath(step))
  const path = parse(step.path)
  if (step.kind === 'solid' || step.kind === 'clear') return path
  const stroked = path.makeStroked({ ...pen, width: step.width })
  if (!stroked) throw new Error(`No line can be drawn along ${step.path}.`)
  return stroked
}

async function libraryPath({ name, weight }: Extract<Step, { kind: 'library' }>): Promise<string> {
  const icon = await import(`@phosphor-icons/react/dist/ssr/${name}`)
  const markup = renderToStaticMarkup(createElement(icon[`${name}Icon`], { weight }))
  return [...markup.matchAll(/ d="([^"]+)"/g)].map(([, path]) => path).join('')
}

function parse(text: string): Path {
  const path = kit.Path.MakeFromSVGString(text)
  if (!path) throw new Error(`Not a path: ${text}`)
  return path
}

function combine(one: Path, other: Path, operation: PathOp): Path {
  const result = kit.Path.MakeFromOp(one, other, operation)
  if (!result) throw new Error(`These areas can't be combined: ${one.toSVGString()} and ${other.toSVGString()}`)
  return result
}

interface Segment {
  readonly verb: number
  readonly values: readonly number[]
  readonly from: readonly [number, number]
  readonly to: readonly [number, number]
}

function segmentsOf(path: Path): Segment[] {
  const numbers = path.toCmds()
  const segments: Segment[] = []
  let from: [number, number] = [0, 0]
  let start = from
  for (let at = 0; at < numbers.length; ) {
    const verb = numbers[at]!
    const values = [...numbers.subarray(at + 1, at + 1 + valuesOf[verb]!)]
    const points = verb === kit.CONIC_VERB ? values.slice(0, 4) : values
    const to: [number, number] = verb === kit.CLOSE_VERB ? start : [points.at(-2)!, points.at(-1)!]
    if (verb === kit.MOVE_VERB) start = to
    segments.push({ verb, values, from, to })
    from = to
    at += 1 + values.length
  }
  return segments
}

/** A pixel of an icon at its usual size of 16. */
const pixel = 16

/**
 * By how much to move an icon so that its upright and level edges fall between pixels at its usual size: half a pixel for
 * a thing around a middle line, which would otherwise lie grey over two of them.
 */
function sharpeningShift(path: Path): [number, number] {
  const lines = segmentsOf(path).filter(({ verb }) => verb === kit.LINE_VERB || verb === kit.CLOSE_VERB)
  const [left, top, right, bottom] = [...path.computeTightBounds()] as [number, number, number, number]
  const along = (axis: 0 | 1, middle: number) => {
    const across = axis === 0 ? 1 : 0
    const edges = lines.filter(({ from, to }) => Math.abs(from[axis] - to[axis]) < 0.1)
    const sharpness = (shift: number) =>
      edges
        .filter(({ to }) => Math.abs(((to[axis] + shift + pixel / 4) % pixel) - pixel / 4) < 1)
        .reduce((sum, { from, to }) => sum + Math.abs(from[across] - to[across]), 0)
    if (sharpness(pixel / 2) <= sharpness(0)) return 0
    return middle > 128 - pixel / 4 ? -pixel / 2 : pixel / 2
  }
  return [along(0, (left + right) / 2), along(1, (top + bottom) / 2)]
}

/** The path with a tenth of a unit as its finest step. Its conics are all parts of circles, which a path writes shorter. */
function textOf(path: Path, shift: readonly [number, number]): string {
  const point = (values: readonly number[]) =>
    values.map((value, at) => rounded(value + shift[at % 2 ? 1 : 0])).join(' ')
  return segmentsOf(path)
    .map(({ verb, values, from, to }) => {
      if (verb !== kit.CONIC_VERB) return letterOf[verb] + point(values)
      const [cornerX, cornerY, , , weight] = values as [number, number, number, number, number]
      const [ax, ay] = [cornerX - from[0], cornerY - from[1]]
      const radius = rounded((Math.hypot(ax, ay) * weight) / Math.sqrt(1 - weight * weight))
      const clockwise = ax * (to[1] - from[1]) > ay * (to[0] - from[0])
      return `A${radius} ${radius} 0 0 ${clockwise ? 1 : 0} ${point(to)}`
    })
    .join('')
}

const rounded = (value: number) => Math.round(value * 10) / 10
const letterOf = {
  [kit.MOVE_VERB]: 'M',
  [kit.LINE_VERB]: 'L',
  [kit.QUAD_VERB]: 'Q',
  [kit.CUBIC_VERB]: 'C',
  [kit.CLOSE_VERB]: 'Z',
}
const valuesOf = {
  [kit.MOVE_VERB]: 2,
  [kit.LINE_VERB]: 2,
  [kit.QUAD_VERB]: 4,
  [kit.CONIC_VERB]: 5,
  [kit.CUBIC_VERB]: 6,
  [kit.CLOSE_VERB]: 0,
}

async function write(name: string, outlines: object): Promise<void> {
  await writeFile(join(folder, `${name}.json`), `${JSON.stringify(outlines, null, 2)}\n`)
}

const folder = join(projectRoot, 'editor-kit/ui/design-system/icon-sheets/outlines')
const pluginOutlines: Record<string, object> = {}
for (const [set, icons] of Object.entries(pluginIcons)) pluginOutlines[set] = await outlinesOf(icons)
await write('general', await outlinesOf(generalIcons))
await write('files', await outlinesOf(fileIcons))
await write('plugins', pluginOutlines)
