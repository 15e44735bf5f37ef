import { define, enums, object, string, type } from 'superstruct'

/** A number that is still one with 32 bits: others could be saved with a design, but never drawn or opened again. */
export const finite = define<number>(
  'FiniteNumber',
  (value) => typeof value === 'number' && Number.isFinite(Math.fround(value)),
)

export const colorForm = type({
  colorSpace: enums([0, 1, 2]),
  components: object({ x: finite, y: finite, z: finite, w: finite }),
  spotColorName: string(),
  tint: finite,
  externalReference: string(),
})
