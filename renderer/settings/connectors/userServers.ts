/*
 * Gives the words in which a server is described to the person.
 */
import type { UserServer, UserServerConfig, UserServerRequest } from 'renderer/bridge'

/** Sends a request and says whether the host did it. */
export type RunServerRequest = (request: UserServerRequest) => Promise<boolean>

/**
 * Keyed by the state type, so a new state won't compile without a label.
 */
export const serverStateLabels: Readonly<Record<UserServer['state'], string>> = {
  ready: 'Ready',
  disabled: 'Off',
  needs_signin: 'Needs sign-in',
  unreachable: 'Doesn’t answer',
}

export const stdioServerWarning =
  'This runs a program on this computer with your permissions. It can read and change your files and use the network. Add it only if you trust where it comes from.'

/**
 * An address on localhost with port 3000 and the path `/mcp` is cut to `localhost:3000`. One that
 * can't be parsed is shown whole, since `new URL` would throw.
 */
export function serverLocation(server: UserServerConfig): string {
  if (server.type === 'stdio') return `On this computer · ${[server.command, ...(server.args ?? [])].join(' ')}`
  return `Remote · ${URL.canParse(server.url) ? new URL(server.url).host : server.url}`
}
