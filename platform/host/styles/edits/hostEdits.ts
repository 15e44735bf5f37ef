/*
 * Gathers the handlers of the separate edit tables into one, keyed by the kind of edit, and adds
 * those for buttons and pairings. Should two tables share a key, the later spread wins.
 */
import { Refusal } from '../../Refusal'
import { newCta, withHostedCta } from './buttons'
import { colorEdits } from './colorEdits'
import type { HostEditTable } from './HostEditTable'
import { highlightEdits } from './highlightEdits'
import { imageryEdits } from './imageryEdits'
import { logoEdits } from './logoEdits'
import { withColoredPairing } from './pairingColors'
import { textStyleEdits } from './textStyleEdits'

/** What the window leaves to the host: whatever comes and goes, and changes that need something drawn, measured or chosen. */
export const hostEdits: Partial<HostEditTable> = {
  ...logoEdits,
  ...colorEdits,
  ...textStyleEdits,
  ...highlightEdits,
  ...imageryEdits,

  cta: withHostedCta,
  ctaAdd: (document, { variant }) => {
    // A repeated request leaves the button as it is instead of resetting it.
    if (document.cta[variant]) return document
    if (variant === 'secondary' && !document.cta.primary)
      throw new Refusal('A secondary stands next to a primary: add the primary first.')
    return { ...document, cta: { ...document.cta, [variant]: newCta(document, variant) } }
  },
  // Removing the primary takes the secondary along, which keeps the rule that ctaAdd sets: no
  // secondary without a primary.
  ctaRemove: (document, { variant }) => ({
    ...document,
    cta: variant === 'primary' ? { primary: null, secondary: null } : { ...document.cta, secondary: null },
  }),

  pairing: withColoredPairing,
}
