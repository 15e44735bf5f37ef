/*
 * Shows the notes of one section as rendered Markdown, or as a field while a draft of them is
 * open. The draft is kept outside React state under kit and section, read anew on each render and
 * changed through keepNoteDraft. A null entry means reading and an empty string means editing an
 * empty note, so the two must be told apart by null and not by truthiness. Saving closes the draft
 * and sends an edit if the text differs from the stored one.
 */
import { useReducer } from 'react'
import type { NotesSection, StyleEdit } from 'renderer/bridge'
import { MarkdownProse } from 'renderer/chat'
import { IkField, IkIcon, IkIconButton, IkTextButton } from 'renderer/inspector-kit'
import { sectionTitle } from '../document'
import './cards.css'
import { keepNoteDraft, noteDraft } from './noteDrafts'

/**
 * Counted in UTF-16 units. Typing may go past it, but Save stays disabled until the text is back
 * at 4000 or less.
 */
const longestNote = 4000

interface NotesCardProps {
  readonly kitId: string
  readonly section: NotesSection
  readonly text: string | undefined
  readonly busy: boolean
  readonly onEdit: (edit: StyleEdit) => void
}

/** What a section's elements can't say, in the person's own words. */
export function NotesCard({ kitId, section, text, busy, onEdit }: NotesCardProps) {
  const stored = text?.trim() ?? ''
  // React doesn't see a change to the draft, so each keepNoteDraft here is followed by a bump of
  // this counter to render again.
  const [, showDraft] = useReducer((changes: number) => changes + 1, 0)
  const draft = noteDraft(kitId, section)
  // Its answer was lost, and not the note.
  const isStored = draft?.isRefused && draft.text === stored
  /** Nothing while the note is only read. */
  const entry = draft && !isStored ? draft.text : null
  const setEntry = (next: string | null) => {
    // The rest of the draft is carried along, so a refused note keeps its alert while it is being
    // typed in.
    keepNoteDraft(kitId, section, next === null ? undefined : { ...draft, text: next })
    showDraft()
  }
  const name = `${sectionTitle(section)} notes`
  const edit = () => {
    keepNoteDraft(kitId, section, { text: stored })
    showDraft()
  }
  const save = () => {
    // The draft goes first, so that anything onEdit leaves in its place isn't wiped. The entry of
    // this render still holds the text to send.
    setEntry(null)
    if (entry !== null && entry !== stored) onEdit({ op: 'notes', section, text: entry })
  }
  return (
    <section className="style-notes" aria-label={name}>
      <div className="style-card-toolbar">
        <h3>
          Notes <span>what the elements above do not say</span>
        </h3>
        {stored && entry === null && (
          <span className="ik">
            <IkIconButton label={`Edit ${name}`} disabled={busy} onClick={edit}>
              <IkIcon name="Edit" />
            </IkIconButton>
          </span>
        )}
      </div>
      {entry !== null ? (
        <div className="ik">
          <IkField
            label={name}
            value={entry}
            multiline
            rows={6}
            allowEmpty
            placeholder="Markdown: a few points in plain language"
            disabled={busy}
            onCommit={setEntry}
            onType={setEntry}
          />
          {draft?.isRefused && (
            <p className="style-inspector-error" role="alert">
              These notes aren’t stored yet. Save them again.
            </p>
          )}
          <div className="style-paragraph-add">
            <IkTextButton disabled={busy || entry.length > longestNote} onClick={save}>
              Save
            </IkTextButton>
            <IkTextButton onClick={() => setEntry(null)}>Cancel</IkTextButton>
          </div>
        </div>
      ) : stored ? (
        <MarkdownProse text={stored} />
      ) : (
        <div className="style-paragraph-row">
          <span className="style-map-empty">No notes.</span>
          <button type="button" className="style-cta-add" aria-label={`Add ${name}`} disabled={busy} onClick={edit}>
            <IkIcon name="Plus" />
            Add notes
          </button>
        </div>
      )}
    </section>
  )
}
