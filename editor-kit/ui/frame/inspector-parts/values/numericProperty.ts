/*
 * Looks up the type of a block's property in the engine and returns a matching pair of functions
 * to read and write it; without a number behind it the result is `undefined`.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

export interface NumericProperty {
  readonly get: () => number
  readonly set: (value: number) => void
}

/** How a property is read and written, if it holds a number. */
export function numericProperty(
  { block: api }: Pick<TrelvoEngine, 'block'>,
  block: BlockId,
  property: string,
): NumericProperty | undefined {
  if (!api.isValid(block)) return undefined
  switch (api.getPropertyType(property)) {
    case 'Int':
      return {
        get: () => api.getInt(block, property),
        // A slider or field may hand over a fraction: 2.6 is stored as 3.
        set: (value) => api.setInt(block, property, Math.round(value)),
      }
    case 'Float':
      return { get: () => api.getFloat(block, property), set: (value) => api.setFloat(block, property, value) }
    default:
      return undefined
  }
}
