import type { AnswerOf, PayloadOf, StyleSummary } from 'renderer/bridge'
import type { PackStart } from './packStart'

type PackCall = PayloadOf<'packCreate'>

export interface CreatePackSheetProperties {
  readonly start: PackStart
  readonly brands: readonly StyleSummary[]
  readonly dark: boolean
  readonly invoke: <Request extends PackCall>(request: Request) => Promise<AnswerOf<'packCreate', Request>>
  readonly onClose: () => void
}

/** Makes a pack of designs and styles that others can install. */
export function CreatePackSheet(_: CreatePackSheetProperties) {
  return null
}
