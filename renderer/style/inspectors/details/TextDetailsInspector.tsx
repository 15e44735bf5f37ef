/*
 * Puts together the "Details" section for one text role. The role decides which groups appear, and
 * each group gets the same props plus an edit function that already knows the role. A row
 * therefore sends only the changed fields, which leave through onEdit as one textDetail edit,
 * while colour choices leave through onPick.
 */
import type { StyleDocument, StyleEdit, TextDetailEdit, TextStyle } from 'renderer/bridge'
import { IkGroup, IkRow, IkSection, IkSelect, IkSwitch } from 'renderer/inspector-kit'
import { detailSections } from './detailSections'
import type { DetailPick } from './details'
import { LinkRows } from './LinkRows'
import { ListRows } from './ListRows'
import { RunRows } from './RunRows'
import { SurfaceRows } from './SurfaceRows'

interface TextDetailsInspectorProps {
  readonly canvas: StyleDocument
  readonly style: TextStyle
  readonly scheme: string
  readonly busy: boolean
  readonly onEdit: (edit: StyleEdit) => void
  /** Opens the choice of a colour. */
  readonly onPick: (pick: DetailPick) => void
}

/**
 * The props that all the groups of rows share. The edit function takes neither op nor role,
 * because the inspector fills those in.
 */
export interface DetailRowsProps extends TextDetailsInspectorProps {
  readonly edit: (fields: Omit<TextDetailEdit, 'op' | 'role'>) => void
}

/** What belongs to a text role beside its letters: how headlines are written, links, lists, a surface, coloured runs. */
export function TextDetailsInspector(props: TextDetailsInspectorProps) {
  const { style, onEdit } = props
  const sections = detailSections(style)
  const rows: DetailRowsProps = {
    ...props,
    // The fields are spread last and would override op and role, which is why the type of edit
    // leaves both out.
    edit: (fields) => onEdit({ op: 'textDetail', role: style.id, ...fields }),
  }
  return (
    <IkSection title="Details">
      {sections.includes('writing') && <WritingRows {...rows} />}
      {sections.includes('link') && <LinkRows {...rows} />}
      {sections.includes('list') && <ListRows {...rows} />}
      {sections.includes('surface') && <SurfaceRows {...rows} />}
      {sections.includes('runs') && <RunRows {...rows} />}
    </IkSection>
  )
}

function WritingRows({ style, busy, edit }: DetailRowsProps) {
  // A role without writing details shows "As written" with the full stop off. The two controls
  // send separate edits, so changing the case says nothing about the full stop.
  const writing = style.details?.writing
  return (
    <IkGroup label="Headline writing">
      <IkRow label="Writing">
        <IkSelect
          label="Headline writing"
          value={writing?.case ?? 'asWritten'}
          options={[
            { id: 'asWritten', label: 'As written' },
            { id: 'sentence', label: 'Sentence case' },
            { id: 'title', label: 'Title Case' },
            { id: 'upper', label: 'UPPER CASE' },
          ]}
          disabled={busy}
          onChange={(next) => edit({ writing: { case: next } })}
        />
      </IkRow>
      <IkRow label="Full stop">
        <IkSwitch
          label="Full stop"
          checked={writing?.fullStop === true}
          disabled={busy}
          onChange={(fullStop) => edit({ writing: { fullStop } })}
        />
      </IkRow>
    </IkGroup>
  )
}
