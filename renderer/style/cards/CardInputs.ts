import type { StyleDocument, StyleEdit } from 'renderer/bridge'

/** What every card of a style gets. */
export interface CardInputs {
  readonly kitId: string
  readonly canvas: StyleDocument
  readonly scheme: string
  readonly busy: boolean
  readonly onEdit: (edit: StyleEdit) => void
}
