import type { Translate } from 'editor-kit/ui/translations'

const typePrefix = '//zv.zelvan.ozm/'

/** `effect/tv_glitch` for the type of that effect. The paths of its properties begin so. */
export const lookPath = (type: string): string => type.slice(typePrefix.length)

const camelCase = (name: string) => name.toLowerCase().replace(/[-_](\w)/g, (_match, letter) => letter.toUpperCase())

function lookKey(type: string): string {
  const [kind, name] = lookPath(type).split('/') as [string, string]
  return `property.${kind}.${camelCase(name)}${kind === 'blur' ? 'Blur' : ''}`
}

/** What an effect or a blur is called. One that has no name here is shown by its type's own. */
export const lookLabel = (t: Translate, type: string): string =>
  t(lookKey(type), { defaultValue: type.slice(type.lastIndexOf('/') + 1) })

export const lookPropertyKey = (type: string, property: string): string =>
  `${lookKey(type)}.${property.slice(property.lastIndexOf('/') + 1)}`
