/*
 * Decides which elements of a style are shown together, and in what order. `pairingsOf` is the
 * entry: a style without stated pairings gets one per tier by rule, while stated ones are kept and
 * completed. Completing runs in a fixed order: drop what was derived earlier, put an eyebrow and a
 * lead beside their headline, then collect what is still unheld into derived pairings. Elements
 * are compared by keys in which each button counts by itself. Inputs are never changed; new
 * objects are made instead.
 */
import type { Pairing, PairingItem, StyleDocument } from 'renderer/bridge'
import {
  defaultGap,
  defaultGaps,
  holdsItem,
  itemAvailable,
  itemKey,
  itemKeysExpanded,
  itemSameAs,
  variantsOf,
} from './pairingItems'
import { shortNumber } from './textRoles'

// Which elements of a style stand together. What the style states is completed, so that every element is seen once.

export const pairingTiers: readonly { readonly id: Pairing['tier']; readonly name: string }[] = [
  { id: 'main', name: 'Main' },
  { id: 'content', name: 'Content' },
  { id: 'detail', name: 'Details' },
]

/**
 * Limits only what rules add: a stated pairing this long takes no eyebrow or lead, which then go
 * to a derived one.
 */
const maxPairingItems = 12

export const pairingName = ({ name, tier }: Pick<Pairing, 'name' | 'tier'>): string =>
  name || (pairingTiers.find(({ id }) => id === tier)?.name ?? tier)

/** The first free one of `base`, `base-2`, `base-3` and so on. */
export function uniqueId(ids: readonly string[], base: string): string {
  // With `main` and `main-2` taken, `main` gives `main-3`.
  if (!ids.includes(base)) return base
  let count = 2
  while (ids.includes(`${base}-${count}`)) count += 1
  return `${base}-${count}`
}

export const gapLabel = (value: number): string => `${shortNumber(value)}×`

type TierItems = Readonly<Record<Pairing['tier'], readonly PairingItem[]>>

/**
 * Roles with a fixed place in the defaults; a role outside this list goes to the details, so that
 * it still appears.
 */
const knownRoles = ['display', 'heading', 'body', 'eyebrow', 'quote', 'lead', 'small']

/** Where every element belongs unless the style says otherwise. */
function defaultPairingItems(document: StyleDocument, hasStatedMain = false): TierItems {
  // A role that is drawn as another one is left out, since it would show the same thing twice.
  // `display` and `body` count as available even when the style doesn't state them.
  const isUsable = (item: PairingItem) => itemAvailable(document, item) && !itemSameAs(document, item)
  const usable = (...roles: readonly string[]) => roles.map((role) => ({ role })).filter(isUsable)
  const hasLead = usable('lead').length > 0
  // Body text has one place: in the main pairing when neither a lead nor a stated main pairing
  // takes that part, else in the content.
  const bodyInMain = !hasLead && !hasStatedMain
  const { primary, secondary } = document.cta
  const cta: PairingItem[] = primary ? [{ cta: secondary ? 'both' : 'primary' }] : []
  const others = document.textStyles.map(({ id }) => id).filter((id) => !knownRoles.includes(id))
  return {
    main: [
      ...(document.logo.logos.length ? [{ logo: true } as const] : []),
      ...usable('eyebrow', 'display'),
      ...(hasLead ? usable('lead') : bodyInMain ? usable('body') : []),
      ...cta,
    ],
    content: usable('heading', ...(bodyInMain ? [] : ['body']), 'small'),
    detail: usable('quote', ...others),
  }
}

const newPairing = (id: string, tier: Pairing['tier'], items: readonly PairingItem[]): Pairing => ({
  id,
  tier,
  name: null,
  items,
  gaps: defaultGaps(items),
  align: 'left',
})

function defaultPairings(document: StyleDocument): readonly Pairing[] {
  const items = defaultPairingItems(document)
  // Tier ids are unique, so they can serve as pairing ids here without `uniqueId`.
  return pairingTiers.flatMap(({ id }) => (items[id].length ? [newPairing(id, id, items[id])] : []))
}

/**
 * Order matters: the first rule that finds a host wins, so an eyebrow prefers a heading in the
 * content to the display text in the main pairing.
 */
const placements = [
  { role: 'eyebrow', tier: 'content', anchor: 'heading', after: false },
  { role: 'eyebrow', tier: 'main', anchor: 'display', after: false },
  { role: 'lead', tier: 'main', anchor: 'display', after: true },
] as const

/** Puts an eyebrow and a lead beside the headline that they belong to, where the person hasn't arranged the elements. */
function placeStatedRoles(pairings: readonly Pairing[], isPlaced: (role: string) => boolean): readonly Pairing[] {
  // Stays the same array while nothing is placed; `statedPairings` relies on that identity to
  // detect an unchanged document.
  let result = pairings
  for (const role of ['eyebrow', 'lead'] as const) {
    if (!isPlaced(role)) continue
    for (const rule of placements.filter((placement) => placement.role === role)) {
      // Looked up in `result`, not in `pairings`, so that a lead sees the eyebrow just added, both
      // for the length limit and for the replacement below.
      const host = result.find(
        ({ tier, arranged, items }) =>
          tier === rule.tier && !arranged && items.length < maxPairingItems && holdsItem(items, { role: rule.anchor }),
      )
      if (!host) continue
      result = result.map((pairing) => (pairing === host ? withRoleBeside(host, role, rule) : pairing))
      // A role is placed once, even if another rule would find a host too.
      break
    }
  }
  return result
}

function withRoleBeside(
  pairing: Pairing,
  role: string,
  { anchor, after }: { readonly anchor: string; readonly after: boolean },
): Pairing {
  const { items, gaps } = pairing
  // The caller has checked that the anchor is held, so this index is found.
  const at = items.findIndex((item) => 'role' in item && item.role === anchor)
  const [above, below] = after ? [{ role: anchor }, { role }] : [{ role }, { role: anchor }]
  // The new gap goes in at the anchor's index in both cases. For items [display, body] with gaps
  // [2], a lead after `display` gives [display, lead, body] and [0.7, 2]; an eyebrow before it
  // gives [eyebrow, display, body] and the same gaps. `stated` keeps the first original, so a
  // second role doesn't overwrite it with a list that already holds the first.
  return {
    ...pairing,
    items: items.toSpliced(after ? at + 1 : at, 0, { role }),
    gaps: gaps.toSpliced(at, 0, defaultGap(above, below)),
    stated: pairing.stated ?? { items, gaps },
  }
}

/** The style's own pairings, with others for what none of them holds. An unchanged document gives the same list. */
function statedPairings(document: StyleDocument): readonly Pairing[] {
  // Derived pairings are made anew each time, so they follow changes in the style and don't pile
  // up.
  const kept = document.pairings.filter(({ derived }) => !derived)
  // An empty main pairing doesn't count, as it would leave the body without its place in the main
  // tier.
  const hasStatedMain = kept.some(({ tier, items }) => tier === 'main' && items.length > 0)
  const defaults = defaultPairingItems(document, hasStatedMain)
  const keysOf = (pairings: readonly Pairing[]) =>
    new Set(pairings.flatMap(({ items }) => items.flatMap(itemKeysExpanded)))

  const statedKeys = keysOf(kept)
  const defaultKeys = new Set(Object.values(defaults).flatMap((items) => items.flatMap(itemKeysExpanded)))
  // A role is placed only if the style can show it and no stated pairing has it already.
  const placed = placeStatedRoles(kept, (role) => defaultKeys.has(`role:${role}`) && !statedKeys.has(`role:${role}`))
  // Taken after placing, so that an eyebrow or lead that found a host isn't left over as well.
  const held = keysOf(placed)
  const leftOver = (tier: Pairing['tier']) => defaults[tier].flatMap((item) => itemsLeft(item, held))

  // Shared by the `derive` calls, each of which adds its id. With a stated `main`, the derived one
  // becomes `main-2`.
  const ids = placed.map(({ id }) => id)
  const derive = (base: string, tier: Pairing['tier'], items: readonly PairingItem[], name: string | null = null) => {
    if (!items.length) return []
    const id = uniqueId(ids, base)
    ids.push(id)
    return [{ ...newPairing(id, tier, items), name, derived: true }]
  }
  const main = leftOver('main')
  const logo = main.filter((item) => 'logo' in item)
  // Beside a stated main pairing the logo stands alone at the front, and the other main elements
  // follow the stated pairings. Otherwise they all form one main pairing that comes first.
  const first = hasStatedMain ? derive('logo', 'main', logo, 'Logo') : derive('main', 'main', main)
  const later = [
    ...(hasStatedMain
      ? derive(
          'main',
          'main',
          main.filter((item) => !('logo' in item)),
        )
      : []),
    ...derive('content', 'content', leftOver('content')),
    ...derive('detail', 'detail', leftOver('detail')),
  ]
  // `kept` is always a fresh array, so the document's own list is returned for callers that
  // compare by reference. The lengths differ when derived pairings were dropped.
  const isUnchanged = placed === kept && !first.length && !later.length && kept.length === document.pairings.length
  return isUnchanged ? document.pairings : [...first, ...placed, ...later]
}

/** What of a default item no pairing holds yet; of two buttons perhaps one. */
function itemsLeft(item: PairingItem, held: ReadonlySet<string>): readonly PairingItem[] {
  if (!('cta' in item)) return held.has(itemKey(item)) ? [] : [item]
  const variants = variantsOf(item.cta).filter((variant) => !held.has(`cta:${variant}`))
  // `both` stays whole if neither button is held; with the primary one held only `{ cta:
  // 'secondary' }` remains, and with both held nothing does.
  return variants.length === variantsOf(item.cta).length ? [item] : variants.map((cta) => ({ cta }))
}

/** The pairings that the sheet shows. */
export function pairingsOf(document: StyleDocument | null | undefined): readonly Pairing[] {
  if (!document) return []
  return document.pairingsStated ? statedPairings(document) : defaultPairings(document)
}

/**
 * Within a tier the given order is kept.
 */
export const inTierOrder = (pairings: readonly Pairing[]): readonly Pairing[] =>
  pairingTiers.flatMap(({ id }) => pairings.filter(({ tier }) => tier === id))

/** Made by rule, not by the style. */
export const isFilledIn = (document: StyleDocument, { derived }: Pairing): boolean =>
  !!derived || !document.pairingsStated

/** A rule put the item beside the pairing's own. */
export const isPlacedItem = ({ stated }: Pairing, item: PairingItem): boolean =>
  !!stated && !holdsItem(stated.items, item)

export function addableItems(document: StyleDocument, pairing: Pairing): readonly PairingItem[] {
  // All buttons share one key, so a pairing that holds any button is offered no other.
  const held = pairing.items.map(itemKey)
  const candidates: readonly PairingItem[] = [
    { logo: true },
    ...document.textStyles.map(({ id }) => ({ role: id })),
    ...(document.cta.secondary ? [{ cta: 'both' } as const] : []),
    { cta: 'primary' },
    { cta: 'secondary' },
  ]
  return candidates.filter(
    (item) => itemAvailable(document, item) && !itemSameAs(document, item) && !held.includes(itemKey(item)),
  )
}
