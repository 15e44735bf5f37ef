import type { CanvasKit, Image, Surface } from 'canvaskit-wasm'
import type { Engine } from '../Engine'
import type { Size } from '../geometry'
import { Failure } from '../native/Failure'
import { makeSurface } from './makeSurface'
import type { Painting } from './Painters'

/** Where effects are worked out for a canvas. */
export interface Workshop {
  /** Clear pixels; nothing when there are too many. */
  makeSurface(size: Size): Surface | null
  /** Makes an outcome fit for the canvas. */
  deliver(image: Image, own: Painting['own']): Image
}

/** For the canvas on the page, and whatever else is drawn by the graphics card. */
export const onCard = ({ screen }: Engine): Workshop => ({
  makeSurface: (size) => screen.graphics.makeSurface(size),
  deliver: (image) => image,
})

/**
 * For pictures in memory. The library takes seconds there for what a graphics card does at once, and even a browser's
 * substitute for one is a hundred times as fast: so effects are worked out on the card, where there is one.
 */
export function forMemory(engine: Engine): Workshop {
  const { host, kit, screen } = engine
  const inMemory = (size: Size) => makeSurface(kit, size)
  const hasCard = screen.graphics.open() !== undefined && host.graphics?.isContextLost() === false
  if (!hasCard) return { makeSurface: inMemory, deliver: (image) => image }
  return {
    makeSurface: (size) => screen.graphics.makeSurface(size) ?? inMemory(size),
    deliver: (image, own) => own(copyInMemory(kit, image)),
  }
}

function copyInMemory(kit: CanvasKit, image: Image): Image {
  const info = {
    width: image.width(),
    height: image.height(),
    colorType: kit.ColorType.RGBA_8888,
    alphaType: kit.AlphaType.Premul,
    colorSpace: kit.ColorSpace.SRGB,
  }
  const pixels = image.readPixels(0, 0, info)
  const copy = pixels && kit.MakeImage(info, pixels as Uint8Array, info.width * 4)
  if (!copy) throw new Failure('There is not enough memory for an effect.')
  return copy
}
