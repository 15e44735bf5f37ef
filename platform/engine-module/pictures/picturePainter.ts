import type { Image, RuntimeEffect } from 'canvaskit-wasm'
import type { Block } from '../document'
import { type FillPainter, type Painting, pictureShader } from '../drawing'
import type { Engine } from '../Engine'
import {
  cornersOf,
  flat,
  invert,
  type Matrix,
  mapBox,
  mapPoint,
  multiply,
  rotation,
  type Size,
  scaling,
  translation,
} from '../geometry'
import { pictureMap } from '../placement'

/** Ends a picture at its own edge, softly over one pixel. Coordinates are those of the picture as it is shown. */
const edge = `
uniform shader picture;
uniform float2 size;
uniform float pixel;
half4 main(float2 place) {
  float2 inside = clamp(min(place, size - place) / pixel + 0.5, 0, 1);
  return picture.eval(place) * half(inside.x * inside.y);
}`

/** Lays pictures into their frames as they are cropped. */
export function picturePainter(
  engine: Engine,
  imageOf: (fill: Block, purpose: Painting['purpose']) => Image | undefined,
  /** How often the image has to be turned clockwise by a right angle. */
  quarterTurnsOf: (fill: Block) => number = () => 0,
): FillPainter {
  let edgeEffect: RuntimeEffect | null | undefined
  engine.onEnd(() => edgeEffect?.delete())

  return (painting, fill, host, frame) => {
    const { kit, purpose } = painting
    const image = imageOf(fill, purpose)
    if (!image) return undefined
    const { shown, map } = pictureMap(engine, host)
    const file = painting.tell && engine.pictures.fileOf(image)
    const toShown = imageToShown(image, shown, quarterTurnsOf(fill))
    if (covers(map, shown, frame)) return pictureShader(painting, image, multiply(map, toShown), { file })
    edgeEffect ??= kit.RuntimeEffect.Make(edge)
    const picture = painting.own(pictureShader(painting, image, toShown))
    const uniforms = [shown.width, shown.height, 1 / painting.scale]
    const ending = edgeEffect?.makeShaderWithChildren(uniforms, [picture], flat(map))
    if (ending) painting.tell?.(ending, { type: 'picture', image, map: multiply(map, toShown), file, hasInks: false })
    return ending
  }
}

/** From the image's own pixels to the picture as it is shown. */
export function imageToShown(image: Image, shown: Size, quarterTurns: number): Matrix {
  const box = { x: 0, y: 0, width: image.width(), height: image.height() }
  const turned = rotation((quarterTurns * Math.PI) / 2)
  const { x, y, width, height } = mapBox(turned, box)
  return multiply(scaling(shown.width / width, shown.height / height), multiply(translation(-x, -y), turned))
}

/** No edge of the picture shows in the frame. */
function covers(map: Matrix, shown: Size, frame: Size): boolean {
  const back = invert(map)
  const slack = 1e-3 * Math.max(frame.width, frame.height)
  return (
    back !== undefined &&
    cornersOf({ x: 0, y: 0, ...frame })
      .map((corner) => mapPoint(back, corner))
      .every(({ x, y }) => x >= -slack && y >= -slack && x <= shown.width + slack && y <= shown.height + slack)
  )
}
