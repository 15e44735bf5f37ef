/*
 * Builds a shader program from a block's properties and an effect's code, and draws a picture
 * through it. The order of values is the contract: numbers and child pictures are handed over by
 * position, so they must follow the declarations in the program text exactly. Blurred copies are
 * made first, because their names become part of that text.
 */
import type { Shader } from 'canvaskit-wasm'
import type { Block, Blocks } from '../document'
import { type Painting, paintColor, pixelsOf, type Raster, redraw, type Shaders } from '../drawing'
import { type BlockType, type BlockValues, fields } from '../schema'
import type { Shading } from './Shading'
import { softened } from './softened'

/**
 * `frame` and `extent` are declared before the properties, and `picture` before the other
 * children; `shade` fills them in that order.
 */
const shared = `
uniform shader picture;
uniform float2 frame;
uniform float extent;
half luma(half3 color) { return dot(color, half3(0.2126, 0.7152, 0.0722)); }
half4 see(float2 place) { return unpremul(picture.eval(place)); }
// How much can be seen of a pattern that repeats itself after so many pixels. The rest would shimmer.
half resolved(float period) { return saturate(period / 2 - 1); }
float random(float2 seed) {
  float3 mixed = fract(seed.xyx * 0.1031);
  mixed += dot(mixed, mixed.yzx + 33.33);
  return fract((mixed.x + mixed.y) * mixed.z);
}`

/**
 * `look` returns plain colours, but the canvas expects them multiplied by alpha. An effect that
 * multiplied them itself would darken its soft edges.
 */
const main = `
half4 main(float2 place) {
  half4 color = look(place);
  return half4(color.rgb * color.a, color.a);
}`

/**
 * Properties of other types are left out of both the declarations and the values. Whole numbers
 * are declared as floats too.
 */
const uniformTypes: Readonly<Record<string, string>> = { Int: 'float', Float: 'float', Color: 'half4' }

/** The properties that a program reads, in the order in which their values are handed over. */
const uniformsOf = ({ properties }: BlockType) => properties.filter((path) => uniformTypes[fields[path].type])

/**
 * A uniform is named after the last part of its path, so `effect/glow/size` is read as `size`.
 */
function programOf({ type, values }: Block, { code }: Shading, children: readonly string[]): string {
  const uniforms = uniformsOf(type).map(
    (path) => `uniform ${uniformTypes[fields[path].type]} ${path.split('/').at(-1)};`,
  )
  return [
    shared,
    ...children.map((name) => `uniform shader ${name};`),
    ...uniforms,
    typeof code === 'string' ? code : code(values),
    main,
  ].join('\n')
}

/** Runs a program over a picture. `tables` are further pictures, by the names under which the program reads them. */
export function shade(
  { blocks, shaders }: { readonly blocks: Blocks; readonly shaders: Shaders },
  painting: Painting,
  part: Block,
  shading: Shading,
  raster: Raster,
  tables: Readonly<Record<string, Shader>> = {},
): Raster {
  const { kit, own } = painting
  const { type, values } = part
  const { frame } = raster
  const extent = Math.max(frame.width, frame.height)
  const reach = (shading.reach?.(values) ?? 0) * extent
  const soft = (shading.soft?.(values) ?? []).map((sigma) => softened(painting, raster, sigma * extent))
  const children = {
    ...Object.fromEntries(soft.map((copy, index) => [`soft${index}`, pixelsOf(painting, copy)])),
    ...tables,
  }
  const program = shaders.shader(programOf(part, shading, Object.keys(children)))
  // Two numbers for `frame`, one for `extent`, then one for each number and the parts of each
  // colour.
  const uniforms = [frame.width, frame.height, extent, ...uniformsOf(type).flatMap((path) => numbersOf(path))]
  const paint = own(new kit.Paint())
  paint.setShader(
    own(program.makeShaderWithChildren(uniforms, [pixelsOf(painting, raster), ...Object.values(children)])),
  )
  const cell = shading.cell?.(values)
  // A cell of 0.01 on a picture 500 pixels long makes pixels of 5. Under 1 they would be finer
  // than the frame's own.
  const grain = cell && { x: Math.max(1, cell.x * extent), y: Math.max(1, cell.y * extent) }
  const shaded = redraw(painting, raster, { reach, ...(grain && { grain }) }, (canvas) => canvas.drawPaint(paint))
  return grain ? { ...shaded, isBlocky: true } : shaded

  function numbersOf(path: keyof BlockValues): readonly number[] {
    const value = values[path]
    return typeof value === 'number' ? [value] : [...paintColor(kit, blocks, value as never)]
  }
}
