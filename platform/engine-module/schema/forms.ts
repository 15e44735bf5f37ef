import { define, enums, object, string, type } from 'superstruct'

/** A number as JSON can hold it: a design with any other could be saved, but never opened again. */
export const finite = define<number>('FiniteNumber', Number.isFinite)

export const colorForm = type({
  colorSpace: enums([0, 1, 2]),
  components: object({ x: finite, y: finite, z: finite, w: finite }),
  spotColorName: string(),
  tint: finite,
  externalReference: string(),
})
