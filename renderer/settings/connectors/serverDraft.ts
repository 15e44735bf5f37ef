import type { UserServerRequest } from 'renderer/bridge'

type AddRequest = Extract<UserServerRequest, { op: 'add' }>

export interface NamedValue {
  readonly name: string
  readonly value: string
}

export type SignInMode = NonNullable<AddRequest['signIn']>

/** What was typed for a server to be added. Both kinds are kept, so that changing one's mind loses nothing. */
export interface ServerDraft {
  readonly kind: 'http' | 'stdio'
  readonly name: string
  readonly url: string
  readonly signIn: SignInMode
  readonly clientId: string
  readonly clientSecret: string
  readonly command: string
  /** One a line. */
  readonly args: string
  /** Headers of a remote server, variables of a program. */
  readonly secrets: readonly NamedValue[]
}

export const noSecret: NamedValue = { name: '', value: '' }

export const emptyDraft: ServerDraft = {
  kind: 'http',
  name: '',
  url: '',
  signIn: 'none',
  clientId: '',
  clientSecret: '',
  command: '',
  args: '',
  secrets: [noSecret],
}

/** Rows without a name say nothing; the later of two equal names holds. */
const namedValues = (rows: readonly NamedValue[]): Readonly<Record<string, string>> =>
  Object.fromEntries(rows.map(({ name, value }) => [name.trim(), value]).filter(([name]) => name !== ''))

/** The request that adds the server. Whether its texts will do is for the host to say. */
export function addRequest(draft: ServerDraft): AddRequest {
  const { kind, signIn, clientSecret } = draft
  const name = draft.name.trim()
  const values = namedValues(draft.secrets)
  const secrets = Object.keys(values).length > 0 ? { secrets: values } : {}
  if (kind === 'stdio') {
    const args = draft.args.split(/\r?\n/).filter((line) => line.trim() !== '')
    return { op: 'add', name, server: { type: 'stdio', command: draft.command.trim(), args }, ...secrets }
  }
  const request = { op: 'add', name, server: { type: 'http', url: draft.url.trim() }, signIn } as const
  if (signIn === 'none') return { ...request, ...secrets }
  const clientId = draft.clientId.trim()
  return clientId ? { ...request, oauthClient: { clientId, ...(clientSecret && { clientSecret }) } } : request
}
