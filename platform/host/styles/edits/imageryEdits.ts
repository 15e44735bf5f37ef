/*
 * Removes graphics, shapes and images from a style and adds measured images. A graphic and a shape
 * of origin 'device' with the same index belong together, so removing either takes the other
 * along.
 */
import type { StyleDocument } from 'renderer/bridge'
import { found, refuse } from '../refusals'
import { nextIndex } from './effects'
import type { HostEditTable } from './HostEditTable'

/**
 * Lets a first image be added to a style whose imagery is null; a removal then searches empty
 * lists.
 */
const noImagery: NonNullable<StyleDocument['imagery']> = {
  images: [],
  description: '',
  shapes: [],
  subjects: { show: [], avoid: [] },
  style: { show: [], avoid: [] },
}

export const imageryEdits: HostEditTable<
  'graphicRemove' | 'imageryShapeRemove' | 'imageryImageRemove' | 'imageryImageAdd'
> = {
  graphicRemove: (document, { index }) => {
    const gone = found(document.graphics, (graphic) => graphic.index === index, 'graphic')
    return withoutDeviceShape({ ...document, graphics: document.graphics.filter((graphic) => graphic !== gone) }, index)
  },
  imageryShapeRemove: (document, { index }) => {
    const imagery = document.imagery ?? noImagery
    // The origin of the shape decides about the graphics: for an origin other than 'device', a
    // graphic with the same index is unrelated and stays.
    const gone = found(imagery.shapes, (shape) => shape.index === index, 'shape')
    const shapes = imagery.shapes.filter((shape) => shape !== gone)
    return {
      ...document,
      imagery: { ...imagery, shapes },
      graphics:
        gone.origin === 'device' ? document.graphics.filter((graphic) => graphic.index !== index) : document.graphics,
    }
  },
  imageryImageRemove: (document, { index }) => {
    const imagery = document.imagery ?? noImagery
    const gone = found(imagery.images, (image) => image.index === index, 'image')
    return { ...document, imagery: { ...imagery, images: imagery.images.filter((image) => image !== gone) } }
  },
  imageryImageAdd: (document, { file }, picture) => {
    const imagery = document.imagery ?? noImagery
    // A window whose host went away asks again.
    if (imagery.images.some((image) => image.file === file)) return document
    // The size comes from the measured picture, so an addition without one is refused.
    const { width, height } = picture ?? refuse()
    const image = { index: nextIndex(imagery.images), file, role: null, width, height, generated: false }
    return { ...document, imagery: { ...imagery, images: [...imagery.images, image] } }
  },
}

function withoutDeviceShape(document: StyleDocument, index: number): StyleDocument {
  const { imagery } = document
  if (!imagery) return document
  // Removing graphic 3 drops the device shape 3, but keeps a shape 3 of another origin.
  const shapes = imagery.shapes.filter((shape) => shape.origin !== 'device' || shape.index !== index)
  return { ...document, imagery: { ...imagery, shapes } }
}
