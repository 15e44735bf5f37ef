import type { Pairing, StyleDocument, StyleEdit } from 'renderer/bridge'
import { itemAvailable, keptGaps, swatchId } from 'renderer/style/document'
import { applyStyleEdit } from 'renderer/style/edits'
import type { MeasuredPicture } from '../pictures'
import { refuse } from '../refusals'
import { withLettersOf } from './buttons'
import { followRoles, followSwatch } from './followColors'
import { followLook, followNames } from './followNames'
import { hostEdits } from './hostEdits'

/** A style with one change of the person's. What can't be done is refused with a sentence, and then nothing has changed. */
export function editedStyle(document: StyleDocument, edit: StyleEdit, picture?: MeasuredPicture): StyleDocument {
  const byHost = hostEdits[edit.op] as ((...values: unknown[]) => StyleDocument) | undefined
  const changed = applyStyleEdit(document, edit) ?? byHost?.(document, edit, picture) ?? refuse()
  return withoutMissingItems(withFollowers(document, changed, edit))
}

/** The window changes what it shows at once; here everything else that goes by it changes, too. */
function withFollowers(before: StyleDocument, document: StyleDocument, edit: StyleEdit): StyleDocument {
  if (edit.op === 'colourName') return followNames(before, document, edit)
  if (edit.op === 'colour') {
    const followed = followSwatch(before, document, swatchId(edit.ramp, edit.step), edit.hex.toLowerCase())
    return followLook(before, followed, edit)
  }
  if (edit.op === 'textStyle') return withLettersOf(document, edit.role)
  if (edit.op === 'textStyleRemove') return withLettersOf(document, 'body')
  return edit.op === 'role' ? followRoles(document) : document
}

/** A pairing can only be changed while all that it names is there. */
function withoutMissingItems(document: StyleDocument): StyleDocument {
  const cleaned = (pairing: Pairing): Pairing => {
    const items = pairing.items.filter((item) => itemAvailable(document, item))
    return items.length === pairing.items.length ? pairing : { ...pairing, items, gaps: keptGaps(pairing, items) }
  }
  const pairings = document.pairings.map(cleaned)
  return pairings.every((pairing, index) => pairing === document.pairings[index]) ? document : { ...document, pairings }
}
