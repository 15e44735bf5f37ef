import { dequal } from 'dequal/lite'

/** Values of fields are plain immutable data, so equal content means that nothing has changed. */
export const sameValue = (a: unknown, b: unknown): boolean =>
  Object.is(a, b) || (typeof a === 'object' && typeof b === 'object' && dequal(a, b))
