import type { Translate } from 'editor-kit/ui/translations'

const camelCase = (name: string) => name.toLowerCase().replace(/[-_](\w)/g, (_match, letter) => letter.toUpperCase())
const lastSegment = (path: string) => path.slice(path.lastIndexOf('/') + 1)

/** Of an effect or a blur, by the end of its type. One that isn't known is shown by that. */
export function lookLabel(t: Translate, kind: 'effect' | 'blur', type: string): string {
  const name = lastSegment(type)
  return t(lookKey(kind, name) as string, { defaultValue: name })
}

export const lookPropertyKey = (kind: 'effect' | 'blur', type: string, property: string): string =>
  `${lookKey(kind, lastSegment(type))}.${lastSegment(property)}`

const lookKey = (kind: 'effect' | 'blur', name: string) =>
  `property.${kind}.${camelCase(name)}${kind === 'blur' ? 'Blur' : ''}`
