/*
 * Decides which pairing draws which button, so that equal ones appear only once on the sheet. The
 * pairings are walked in tier order and each button's look is remembered with the first pairing
 * that shows it; later ones merely refer to that pairing. The resulting map then serves both the
 * list of items to draw and the note that names the other place.
 */
import type { Pairing, PairingItem, StyleDocument } from 'renderer/bridge'
import { itemAvailable, itemSameAs, variantsOf } from '../../document/pairingItems'
import { inTierOrder, pairingName, pairingsOf } from '../../document/pairings'
import { ctaCss } from '../cta/ctaPaint'
import { pairingBand } from './pairingBand'

// Two pairings that would show the same button show it once.

type Variant = 'primary' | 'secondary'

interface CtaPlacement {
  readonly drawn: readonly Variant[]
  /** Those that an earlier pairing draws already. */
  readonly left: readonly { readonly variant: Variant; readonly pairing: Pairing }[]
}

export type CtaPlacements = ReadonlyMap<string, CtaPlacement>

const ctaItemOf = ({ items }: Pairing) => items.find((item) => 'cta' in item)

export function ctaPlacements(document: StyleDocument, scheme: string): CtaPlacements {
  const shownBy = new Map<string, Pairing>()
  const placements = new Map<string, CtaPlacement>()
  // The order decides who keeps a button, since the first to show a look owns it.
  for (const pairing of inTierOrder(pairingsOf(document))) {
    const item = ctaItemOf(pairing)
    if (!item || !itemAvailable(document, item)) continue
    const band = pairingBand(document, pairing, scheme)
    const drawn: Variant[] = []
    const left: CtaPlacement['left'][number][] = []
    for (const variant of variantsOf(item.cta)) {
      const cta = band.canvas.cta[variant]
      if (!cta) continue
      // The variant is part of the key, so a primary and a secondary button of equal looks are
      // both drawn. The look is taken in the pairing's own band, and lower case makes #AABBCC and
      // #aabbcc the same.
      const look = JSON.stringify([variant, ctaCss(band.canvas, cta, band.scheme, ''), cta.icon]).toLowerCase()
      const first = shownBy.get(look)
      if (first) left.push({ variant, pairing: first })
      else {
        shownBy.set(look, pairing)
        drawn.push(variant)
      }
    }
    placements.set(pairing.id, { drawn, left })
  }
  return placements
}

/** Where the buttons are that a pairing leaves to others; null when it draws all of its own. */
export function ctaNote(placements: CtaPlacements, { id }: Pairing): string | null {
  const { drawn, left } = placements.get(id) ?? { drawn: [], left: [] }
  const [first] = left
  if (!first) return null
  // Both buttons may have gone to one pairing, whose name should then appear once.
  const names = [...new Set(left.map(({ pairing }) => pairingName(pairing)))].join(' and ')
  return drawn.length ? `${first.variant} shown in ${names}` : `shown in ${names}`
}

export interface DrawnItem {
  readonly ref: PairingItem
  /** Its place among the pairing's items, which is that of the space below it. */
  readonly at: number
}

export function drawnItems(
  document: StyleDocument,
  pairing: Pairing,
  placements?: CtaPlacements,
): readonly DrawnItem[] {
  const placement = placements?.get(pairing.id)
  return pairing.items.flatMap((ref, at): readonly DrawnItem[] => {
    // Dropped items leave a hole in the numbering: at keeps counting through the pairing's full
    // list.
    if (!itemAvailable(document, ref) || itemSameAs(document, ref)) return []
    // With nothing left to others, the item stays as it is, also when it stands for both variants.
    // Otherwise it shrinks to the one still drawn here, or goes altogether.
    if (!('cta' in ref) || !placement?.left.length) return [{ ref, at }]
    const [first] = placement.drawn
    return first ? [{ ref: { cta: first }, at }] : []
  })
}
