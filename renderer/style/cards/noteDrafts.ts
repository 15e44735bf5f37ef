import { isRecord } from 'basics/records'
import type { StyleEdit } from 'renderer/bridge'
import { DraftMap } from 'renderer/interface'

interface NoteDraft {
  readonly text: string
  /** It was saved, and the host could not store it. */
  readonly isRefused?: boolean
}

/** Notes that were begun and are neither stored nor cancelled, by style and section. */
const drafts = new DraftMap(
  'brisel.noteDrafts',
  (kept): kept is NoteDraft => isRecord(kept) && typeof kept.text === 'string',
)

const placeOf = (styleId: string, section: string) => `${styleId} ${section}`

export const noteDraft = (styleId: string, section: string) => drafts.get(placeOf(styleId, section))

export function keepNoteDraft(styleId: string, section: string, draft: NoteDraft | undefined): void {
  if (draft) drafts.set(placeOf(styleId, section), draft)
  else drafts.delete(placeOf(styleId, section))
}

/** Notes among edits that could not be stored are drafts again, unless the person has begun others meanwhile. */
export function keepRefusedNotes(styleId: string, edits: readonly StyleEdit[]): void {
  for (const edit of edits)
    if (edit.op === 'notes' && !noteDraft(styleId, edit.section))
      keepNoteDraft(styleId, edit.section, { text: edit.text, isRefused: true })
}
