import type { StyleDocument, StyleEdit } from 'renderer/bridge'
import type { MeasuredPicture } from '../pictures'

type Op = StyleEdit['op']

/** What the host does for edits of these names. `picture` is the one that an edit adds. */
export type HostEditTable<Name extends Op = Op> = {
  readonly [Each in Name]: (
    document: StyleDocument,
    edit: Extract<StyleEdit, { readonly op: Each }>,
    picture: MeasuredPicture | undefined,
  ) => StyleDocument
}
