import type { NotesSection, StyleDocument, StyleEdit } from 'renderer/bridge'
import { NotesCard } from './NotesCard'

interface SectionCardProps {
  readonly section: NotesSection
  readonly canvas: StyleDocument
  readonly busy: boolean
  readonly onEdit: (edit: StyleEdit) => void
}

/** Everything about one section of a style that isn't a single element on its sheet. */
export function SectionCard({ section, canvas, busy, onEdit }: SectionCardProps) {
  return <NotesCard key={section} section={section} text={canvas.notes?.[section]} busy={busy} onEdit={onEdit} />
}
