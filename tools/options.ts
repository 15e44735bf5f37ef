/*
 * Turns the command's flags into environment variables, so `--port 8080` ends up as
 * `BRISEL_HOST_PORT=8080` in `process.env`. The call has to come before anything reads those
 * variables. Only the choice about the window goes back to the caller.
 */
import { resolve } from 'node:path'
import { parseArgs } from 'node:util'
import { Refusal } from './refusal'

interface StudioOptions {
  /** Opens the window in a browser, where there is a screen. */
  readonly open: boolean
}

const flags = {
  port: 'BRISEL_HOST_PORT',
  data: 'BRISEL_HOST_DATA',
  profile: 'BRISEL_HOST_PROFILE',
  speed: 'BRISEL_HOST_SPEED',
  files: 'BRISEL_HOST_FILES',
} as const

/** Flags stand for the host's environment variables and win over them. */
export function readStudioOptions(args: string[]): StudioOptions {
  const options = Object.fromEntries(Object.keys(flags).map((flag) => [flag, { type: 'string' as const }]))
  let values: Record<string, string | boolean | undefined>
  try {
    values = parseArgs({ args, options: { ...options, 'no-open': { type: 'boolean' } } }).values
  } catch {
    const known = ['no-open', ...Object.keys(flags)].map((flag) => `--${flag}`).join(', ')
    throw new Refusal(`These flags can't be read: ${args.join(' ')}. Known ones are ${known}.`)
  }
  for (const [flag, variable] of Object.entries(flags)) {
    const value = values[flag]
    // A flag that was left out keeps whatever the environment already holds.
    if (typeof value !== 'string') continue
    const isFolder = flag === 'data' || flag === 'files'
    // An empty name would resolve to the base folder itself.
    if (isFolder && !value) throw new Refusal(`--${flag} needs the name of a folder.`)
    // npm sets `INIT_CWD` to the folder it was called from, so `--data x` typed in `/a/b` becomes
    // `/a/b/x`.
    process.env[variable] = isFolder ? resolve(process.env.INIT_CWD ?? process.cwd(), value) : value
  }
  return { open: values['no-open'] !== true }
}
