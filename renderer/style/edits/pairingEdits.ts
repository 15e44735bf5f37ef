/*
 * Builds the edits that replace a pairing's items or one of its gaps, leaving the pairing itself
 * as it is.
 */
import type { Pairing, PairingItem, StyleEdit } from 'renderer/bridge'
import { keptGaps } from '../document/pairingItems'

/**
 * The gaps are sent along, worked out from the pairing before the change and its new items.
 */
export const pairingItemsEdit = (pairing: Pairing, items: readonly PairingItem[]): StyleEdit => ({
  op: 'pairing',
  id: pairing.id,
  items,
  gaps: keptGaps(pairing, items),
})

/** `position` is that of the item above the space. */
export const pairingGapEdit = ({ id, gaps }: Pairing, position: number, value: number): StyleEdit => ({
  op: 'pairing',
  id,
  gaps: gaps.with(position, value),
})
