import { writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import CanvasKitInit, { type Path, type PathOp } from 'canvaskit-wasm'
import { createElement } from 'react'
import { renderToStaticMarkup } from 'react-dom/server'
import { type Drawing, fileIcons, generalIcons, type Step } from '../editor-kit/ui/design-system/icon-sheets/drawings'
import { projectRoot } from './typescript/areas.mjs'

/**
 * Turns the drawings of the editor's icons into the outlines that its sheets hold. Run it after a change of a drawing:
 * `npm run script -- tools/draw-icons.ts`. With a file name it also writes a page that shows all icons.
 */

const kit = await CanvasKitInit()
const pen = { cap: kit.StrokeCap.Round, join: kit.StrokeJoin.Round }

async function outlinesOf(drawings: Readonly<Record<string, Drawing>>): Promise<Record<string, string>> {
  const outlines: Record<string, string> = {}
  for (const [name, drawing] of Object.entries(drawings)) outlines[name] = await outlineOf(drawing)
  return outlines
}

async function outlineOf(drawing: Drawing): Promise<string> {
  const [first] = drawing
  // A drawing of the library alone keeps its own short text.
  if (drawing.length === 1 && first.kind === 'library') return libraryPath(first)
  let ink = parse('M0 0')
  for (const step of drawing) {
    const takesAway = step.kind === 'clear' || step.kind === 'clearLine'
    ink = combine(ink, await areaOf(step), takesAway ? kit.PathOp.Difference : kit.PathOp.Union)
  }
  return textOf(ink)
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

/** The path with a tenth of a unit as its finest step. Its conics are all parts of circles, which a path writes shorter. */
function textOf(path: Path): string {
  const numbers = path.toCmds()
  let text = ''
  let [x, y] = [0, 0]
  const write = (command: string, ...values: number[]) => {
    text += command + values.map((value) => Math.round(value * 10) / 10).join(' ')
  }
  for (let at = 0; at < numbers.length; ) {
    const verb = numbers[at]
    const values = [...numbers.subarray(at + 1, at + 1 + valuesOf[verb])]
    at += 1 + values.length
    if (verb === kit.CONIC_VERB) {
      const [cornerX, cornerY, toX, toY, weight] = values
      const radius = (Math.hypot(cornerX - x, cornerY - y) * weight) / Math.sqrt(1 - weight * weight)
      const clockwise = (cornerX - x) * (toY - y) > (cornerY - y) * (toX - x)
      write('A', radius, radius, 0, 0, clockwise ? 1 : 0, toX, toY)
    } else write(letterOf[verb], ...values)
    if (values.length > 0) [x, y] = verb === kit.CONIC_VERB ? values.slice(2, 4) : values.slice(-2)
  }
  return text
}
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

/** All icons with their names, small to large, on light and on dark. */
function overview(sheets: Readonly<Record<string, Readonly<Record<string, string>>>>): string {
  const drawn = (path: string, size: number) =>
    `<svg width="${size}" height="${size}" viewBox="0 0 256 256"><path fill="currentColor" fill-rule="evenodd" d="${path}"/></svg>`
  const cells = (icons: Readonly<Record<string, string>>) =>
    Object.entries(icons)
      .map(([name, path]) => `<div>${[16, 24, 48].map((size) => drawn(path, size)).join(' ')}<p>${name}</p></div>`)
      .join('')
  const theme = (colors: string) =>
    `<main style="${colors}">${Object.entries(sheets)
      .map(([name, icons]) => `<h1>${name}</h1><section>${cells(icons)}</section>`)
      .join('')}</main>`
  return `<!doctype html><title>Icons</title><style>
body { margin: 0; font: 11px system-ui } main { padding: 16px } p { margin: 4px 0 0 }
section { display: grid; grid-template-columns: repeat(auto-fill, minmax(130px, 1fr)); gap: 14px 8px }
</style>${theme('background: #fff; color: #222')}${theme('background: #1c1c1f; color: #eee')}`
}

const outlines = { general: await outlinesOf(generalIcons), files: await outlinesOf(fileIcons) }
const target = join(projectRoot, 'editor-kit/ui/design-system/icon-sheets/outlines.json')
await writeFile(target, `${JSON.stringify(outlines, null, 2)}\n`)
const page = process.argv[2]
if (page) await writeFile(page, overview(outlines))
