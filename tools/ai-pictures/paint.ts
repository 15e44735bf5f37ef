/*
 * Runs a shader body over a canvas and returns the encoded picture. It draws twice, first a map of
 * the motif's layers and then the picture, which can look layers up in that map, and finally
 * shrinks the result to smooth it.
 */
import type { CanvasKit, Image, Shader } from 'canvaskit-wasm'
import { motif } from './motif'

interface Picture {
  readonly width: number
  readonly height: number
  readonly format: 'JPEG' | 'PNG'
  /** The body of a function from a place `p`, whose `y` goes from 0 to 1, to its colour. Colours may be written `#rrggbb`. */
  readonly shade: string
}

/** Points for each pixel along a side, so that edges are smooth. */
const samples = 3

export function paint(kit: CanvasKit, { width, height, format, shade }: Picture): Uint8Array {
  const size = height * samples
  const draw = (width: number, code: string, layers: Shader): Image => {
    // Both axes are divided by the height, so `p.x` ends at width / height: 1536 / 384 = 4 for a
    // card.
    const effect = kit.RuntimeEffect.Make(
      `${motif} half3 shade(float2 p) { ${withColors(code)} } half4 main(float2 at) { return half4(saturate(shade(at / size)), 1); }`,
      (problem) => {
        throw new Error(problem)
      },
    )!
    const surface = kit.MakeSurface(width, size)!
    const brush = new kit.Paint()
    brush.setShader(effect.makeShaderWithChildren([size], [layers]))
    surface.getCanvas().drawPaint(brush)
    return surface.makeImageSnapshot()
  }
  // The motif declares a `layers` child, so the first pass needs one too, though it never reads
  // it.
  const nothing = kit.Shader.MakeColor(kit.BLACK, kit.ColorSpace.SRGB)
  // Dividing by 25.5 stores layer n as byte 10n: the sea, 6, becomes 60 and `layer` reads 6 again.
  const layers = draw(size, 'return half3(layerWith(p, float2(0.27, 0.25), 0) / 25.5);', nothing)
  const { Clamp } = kit.TileMode
  const { Nearest, Linear } = kit.FilterMode
  // Nearest, because blending neighbouring ids would yield layers that aren't there.
  const large = draw(width * samples, shade, layers.makeShaderOptions(Clamp, Clamp, Nearest, kit.MipmapMode.None))

  const small = kit.MakeSurface(width, height)!
  const [from, to] = [kit.XYWHRect(0, 0, width * samples, size), kit.XYWHRect(0, 0, width, height)]
  // The shrinking below reads mipmaps, which a snapshot has to be given first.
  const painted = large.makeCopyWithDefaultMipmaps()
  small.getCanvas().drawImageRectOptions(painted, from, to, Linear, kit.MipmapMode.Linear)
  return small.makeImageSnapshot().encodeToBytes(kit.ImageFormat[format], 86)!
}

/**
 * Shaders have no `#rrggbb`, so `#ffb145` becomes `hex(255, 177, 69)`, a function of the motif.
 */
const withColors = (code: string) =>
  code.replace(/#([0-9a-f]{6})\b/gi, (_, digits: string) => {
    const channels = [0, 2, 4].map((at) => Number.parseInt(digits.slice(at, at + 2), 16))
    return `hex(${channels.join(', ')})`
  })
