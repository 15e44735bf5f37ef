import { paired } from 'basics/lists'
import type { PairingItem, StyleDocument } from 'renderer/bridge'
import { textRoleLabel, textStyleOf } from './textRoles'

// The elements of a style that can stand in a pairing, and the spaces between them.

type CtaVariantId = 'primary' | 'secondary'

export const ctaVariants: readonly CtaVariantId[] = ['primary', 'secondary']

/** The buttons that an item names. */
export const variantsOf = (cta: CtaVariantId | 'both'): readonly CtaVariantId[] =>
  cta === 'both' ? ctaVariants : [cta]

/** A pairing holds at most one item of each key, and so one of buttons. */
export function itemKey(item: PairingItem): string {
  if ('role' in item) return `role:${item.role}`
  if ('list' in item) return `list:${item.list}`
  return 'cta' in item ? 'cta' : 'logo'
}

/** As the key, with every button by itself. */
export const itemKeysExpanded = (item: PairingItem): readonly string[] =>
  'cta' in item ? variantsOf(item.cta).map((variant) => `cta:${variant}`) : [itemKey(item)]

export function itemAvailable(document: StyleDocument, item: PairingItem): boolean {
  if ('logo' in item) return document.logo.logos.length > 0
  if ('cta' in item) return !!document.cta[item.cta === 'secondary' ? 'secondary' : 'primary']
  if ('list' in item) return !!textStyleOf(document, item.list)?.details?.list
  return item.role === 'display' || item.role === 'body' || !!textStyleOf(document, item.role)?.stated
}

/** The item is drawn by the role that it equals. */
export const itemSameAs = (document: StyleDocument, item: PairingItem): boolean =>
  'role' in item && !!textStyleOf(document, item.role)?.sameAs

export function itemLabel(item: PairingItem): string {
  if ('role' in item) return textRoleLabel(item.role)
  if ('list' in item) return `${textRoleLabel(item.list)} list`
  if ('logo' in item) return 'Logo'
  return { both: 'CTA, primary and secondary', secondary: 'Secondary CTA', primary: 'CTA' }[item.cta]
}

/** Times the body text. */
export function defaultGap(above: PairingItem, below: PairingItem): number {
  if ('logo' in above) return 3.2
  if ('cta' in below) return 1.2
  return 'cta' in above ? 0.9 : 0.7
}

export const defaultGaps = (items: readonly PairingItem[]): readonly number[] =>
  paired(items.slice(1), items).map(([below, above]) => defaultGap(above, below))

const isSameItem = (a: PairingItem | undefined, b: PairingItem) => JSON.stringify(a) === JSON.stringify(b)

/** Neighbours that stay together keep their space. */
export function keptGaps(
  old: { readonly items: readonly PairingItem[]; readonly gaps: readonly number[] },
  items: readonly PairingItem[],
): readonly number[] {
  return paired(items.slice(1), items).map(([below, above]) => {
    const at = old.items.findIndex((item) => isSameItem(item, above))
    const kept = at >= 0 && isSameItem(old.items[at + 1], below) ? old.gaps[at] : undefined
    return kept ?? defaultGap(above, below)
  })
}

export const holdsItem = (items: readonly PairingItem[], item: PairingItem): boolean =>
  items.some((held) => isSameItem(held, item))
