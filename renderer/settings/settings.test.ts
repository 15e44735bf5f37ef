/*
 * Checks four helpers of the settings screens against tables of inputs and expected results:
 * account initials, server locations, sizes in gigabytes, and the request built from a typed
 * server draft. Nothing is drawn and no host is asked.
 */
import type { Account, UserServerConfig } from 'renderer/bridge'
import { expect, test } from 'vitest'
import { accountInitials } from './account/accountInitials'
import { bytesFromGigabytes, gigabyteText } from './advanced/byteSizes'
import { addRequest, emptyDraft, type ServerDraft } from './connectors/serverDraft'
import { serverLocation } from './connectors/userServers'

// The words come from splitting at spaces, so the double space adds no empty one, and the first
// two count: Robin Anna Ekholm gives RA. A lone word gives its first two letters, and an email
// gives one letter from each side of the @.
test.each<[Partial<Account>, string]>([
  [{ name: 'Robin  Anna Ekholm', email: 'x@y.test' }, 'RA'],
  [{ name: 'ünal' }, 'ÜN'],
  [{ email: 'robin@brisel.test' }, 'RB'],
  [{}, ''],
])('%j is shown as %j', (account, initials) => {
  expect(accountInitials(account)).toBe(initials)
})

test.each<[UserServerConfig, string]>([
  [{ type: 'stdio', command: 'npx', args: ['-y', 'notes'] }, 'On this computer · npx -y notes'],
  [{ type: 'stdio', command: 'notes' }, 'On this computer · notes'],
  [{ type: 'http', url: 'https://tools.test:8443/mcp?key=1' }, 'Remote · tools.test:8443'],
  [{ type: 'http', url: 'tools' }, 'Remote · tools'],
])('%j is found at %j', (server, location) => {
  expect(serverLocation(server)).toBe(location)
})

// Refused input gives undefined, which differs from a valid 0. A blank must not pass as zero,
// 1e400 overflows to Infinity, and 0.0000000004 GB is 0.4 bytes, less than one whole byte.
test.each([
  ['1.5', 1.5e9],
  ['0', 0],
  ['0.000000001', 1],
  ['0.0000000004', undefined],
  ['-1', undefined],
  [' ', undefined],
  ['1e400', undefined],
])('%j GB are %j bytes', (text, bytes) => {
  expect(bytesFromGigabytes(text)).toBe(bytes)
  // The way back must give the typed text again. One byte has to read 0.000000001, where plain
  // number formatting would give 1e-9.
  if (bytes !== undefined) expect(gigabyteText(bytes)).toBe(text)
})

/**
 * Both first names are Authorization once trimmed, so the later one wins. Its value keeps its
 * spaces, and the entry without a name is dropped.
 */
const secrets = [
  { name: ' Authorization', value: 'old' },
  { name: 'Authorization', value: ' new ' },
  { name: ' ', value: 'nameless' },
]
const remote = { ...emptyDraft, name: ' notes ', url: ' https://notes.test ', secrets }
const added = { op: 'add', name: 'notes', server: { type: 'http', url: 'https://notes.test' } }

// Arguments are typed one per line: blank lines go, but leading spaces stay part of the argument.
// A client secret without a client id is left out, and so are the secrets when a sign-in is
// chosen.
test.each<[string, ServerDraft, object]>([
  ['headers', remote, { ...added, signIn: 'none', secrets: { Authorization: ' new ' } }],
  ['nothing secret', { ...remote, secrets: emptyDraft.secrets }, { ...added, signIn: 'none' }],
  ['a sign-in', { ...remote, signIn: 'now', clientSecret: 'of nobody' }, { ...added, signIn: 'now' }],
  [
    'a client of their own',
    { ...remote, signIn: 'when-needed', clientId: ' me ' },
    { ...added, signIn: 'when-needed', oauthClient: { clientId: 'me' } },
  ],
  [
    'a program',
    { ...remote, kind: 'stdio', command: ' npx ', args: '-y\n \n  @scope/server' },
    {
      op: 'add',
      name: 'notes',
      server: { type: 'stdio', command: 'npx', args: ['-y', '  @scope/server'] },
      secrets: { Authorization: ' new ' },
    },
  ],
])('a server with %s is asked for as typed', (_, draft, request) => {
  expect(addRequest(draft)).toEqual(request)
})
