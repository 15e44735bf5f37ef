/*
 * Adds, removes or changes a pairing in the list that is currently shown, then stores that whole
 * list as stated. Additions and changes are checked first, and what can't be settled here returns
 * undefined. Changing a pairing merges the edit over the old values and tests the merged items and
 * gaps together, since either may come from the old pairing.
 */
import type { Pairing, PairingEdit, PairingItem, StyleDocument, StyleEdit } from 'renderer/bridge'
import { itemAvailable, itemKey, keptGaps } from '../document/pairingItems'
import { pairingsOf, pairingTiers } from '../document/pairings'
import { withChanged } from './replaced'

type AnyPairingEdit = Extract<StyleEdit, { op: 'pairing' | 'pairingAdd' | 'pairingRemove' }>

/** Starts from what the sheet shows, so that with the first change the pairings become the style's own. */
export function applyPairingEdit(document: StyleDocument, edit: AnyPairingEdit): StyleDocument | undefined {
  // `pairingsOf` may include pairings that aren't stored, so these too can be found, changed or
  // removed by id.
  const shown = pairingsOf(document)
  const pairings =
    edit.op === 'pairingAdd'
      ? withAdded(shown, edit)
      : edit.op === 'pairingRemove'
        ? shown.filter(({ id }) => id !== edit.id)
        : withChanged(
            shown,
            ({ id }) => id === edit.id,
            (pairing) => changedPairing(document, pairing, edit),
          )
  // An empty list is a valid result and is stored as such; only undefined refuses. Removing an id
  // that isn't there also succeeds.
  return pairings && { ...document, pairings, pairingsStated: true }
}

function withAdded(
  pairings: readonly Pairing[],
  { id, tier }: { readonly id: string; readonly tier: Pairing['tier'] },
): readonly Pairing[] | undefined {
  if (!id || !pairingTiers.some((known) => known.id === tier)) return undefined
  // An id already present leaves the list as it is, so adding twice makes no duplicate.
  if (pairings.some((pairing) => pairing.id === id)) return pairings
  return [...pairings, { id, tier, name: null, items: [], gaps: [], align: 'left' }]
}

function changedPairing(document: StyleDocument, old: Pairing, edit: PairingEdit): Pairing | undefined {
  const items = edit.items ?? old.items
  // New items without gaps can change how many gaps are needed, so `keptGaps` works them out from
  // the old pairing. Without new items the old gaps still fit.
  const gaps = edit.gaps ?? (edit.items ? keptGaps(old, edit.items) : old.gaps)
  const surface = edit.surface === undefined ? old.surface : changedSurface(old.surface, edit.surface)
  // An undefined surface is fine if the edit didn't mention one, but a refusal if it did.
  if (!canStand(document, items, gaps) || (surface === undefined && edit.surface !== undefined)) return undefined
  // Colours need letters that can be read on them: the host's work.
  if (edit.ground !== undefined || edit.scheme !== undefined) return undefined
  // `derived` is dropped because the pairing is now the style's own. `stated` survives only if
  // neither items nor gaps change.
  const { derived: _, stated, ...plain } = old
  return {
    ...plain,
    items,
    gaps,
    ...(surface !== undefined && { surface }),
    ...(stated && !edit.items && !edit.gaps && { stated }),
    ...(edit.items && { arranged: true }),
    ...(edit.name !== undefined && { name: edit.name?.trim() || null }),
    tier: edit.tier ?? old.tier,
    align: edit.align ?? old.align,
  }
}

/**
 * One gap lies between two neighbours: three items need two gaps, none or one need none. A gap of
 * 12 passes and 12.5 doesn't, and the same item may not stand twice. Old items are tested too, so
 * even a new name is refused if one of them is no longer available.
 */
function canStand(document: StyleDocument, items: readonly PairingItem[], gaps: readonly number[]): boolean {
  const keys = items.map(itemKey)
  return (
    gaps.length === Math.max(0, items.length - 1) &&
    gaps.every((gap) => gap >= 0 && gap <= 12) &&
    items.every((item) => itemAvailable(document, item)) &&
    new Set(keys).size === keys.length
  )
}

type Surface = Pairing['surface']

/** Only measures of a surface that is there; nothing for all else. */
function changedSurface(old: Surface, edit: NonNullable<PairingEdit['surface']> | null): Surface | undefined {
  if (!old || !edit || edit.ground !== undefined || edit.border === null || edit.border?.color !== undefined) {
    return undefined
  }
  // A width needs a border to belong to; adding one would also need a colour.
  if (edit.border && !old.border) return undefined
  return {
    ...old,
    radius: edit.radius ?? old.radius,
    padding: edit.padding ?? old.padding,
    border: old.border && { ...old.border, width: edit.border?.width ?? old.border.width },
  }
}
