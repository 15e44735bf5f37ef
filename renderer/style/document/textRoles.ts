import type { StyleDocument, TextStyle } from 'renderer/bridge'

/** The standard text roles with their sizes relative to body text. */
const typeScale: readonly { readonly role: string; readonly label: string; readonly ratio: number }[] = [
  { role: 'display', label: 'Display', ratio: 2.55 },
  { role: 'heading', label: 'Heading', ratio: 1.45 },
  { role: 'body', label: 'Body', ratio: 1 },
  { role: 'eyebrow', label: 'Eyebrow', ratio: 0.73 },
  { role: 'quote', label: 'Quote', ratio: 1 },
  { role: 'lead', label: 'Lead', ratio: 1.4 },
  { role: 'small', label: 'Small', ratio: 0.85 },
]

/** Roles that a style may do without, and that can be added to it. */
export const optionalRoles = ['lead', 'small'] as const

/** Where a general highlight applies when it doesn't say. */
export const generalRoles: readonly string[] = ['display', 'heading', 'body']

const standard = new Map(typeScale.map((entry) => [entry.role, entry]))

export const defaultRatio = (role: string): number => standard.get(role)?.ratio ?? 1

export const textRoleLabel = (role: string): string => standard.get(role)?.label ?? role

export const textStyleLabel = ({ id, alsoFor }: Pick<TextStyle, 'id' | 'alsoFor'>): string =>
  [id, ...(alsoFor ?? [])].map(textRoleLabel).join(' · ')

export const textStyleOf = (document: StyleDocument, role: string): TextStyle | undefined =>
  document.textStyles.find(({ id }) => id === role)

/** Pixels of the body text, to which every ratio refers. */
export const bodySize = (document: StyleDocument): number => textStyleOf(document, 'body')?.size ?? 16

/** At most two decimals, without trailing zeros. */
export const shortNumber = (value: number): string => String(Number(value.toFixed(2)))

export const ratioLabel = (ratio: number | null | undefined): string => (ratio == null ? '–' : `${shortNumber(ratio)}×`)
