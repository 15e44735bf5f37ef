/*
 * Runs the studio in a Node child process and speaks to its host over HTTP. startHost yields the
 * process for endHost and the address for control, which first reads a token from the page served
 * there and puts it into the path of its request.
 */
import { type ChildProcess, spawn } from 'node:child_process'
import { join } from 'node:path'
import { projectRoot } from 'tools/typescript/areas.mjs'

/** Starts the studio as `npm start` does, and gives its address once it can be opened. */
export function startHost(
  args: readonly string[],
): Promise<{ readonly process: ChildProcess; readonly address: string }> {
  const child = spawn(process.execPath, [join(projectRoot, 'tools', 'run.mjs'), 'start', '--no-open', ...args], {
    stdio: ['ignore', 'pipe', 'pipe'],
  })
  return new Promise((resolve, reject) => {
    let output = ''
    const read = (piece: Buffer) => {
      output += piece
      const address = /^http:\S+$/m.exec(output)?.[0]
      if (address) resolve({ process: child, address })
    }
    child.stdout.on('data', read)
    child.stderr.on('data', read)
    // An exit before an address was printed rejects with all the output so far; once the promise
    // has resolved, a later exit changes nothing here.
    child.on('exit', () => reject(new Error(`The studio did not start: ${output}`)))
  })
}

export function endHost(child: ChildProcess, signal: NodeJS.Signals): Promise<void> {
  // A child that has ended emits no second exit, so waiting for one, as in a restart after a kill,
  // would never finish.
  if (child.exitCode !== null || child.signalCode !== null) return Promise.resolve()
  return new Promise((resolve) => {
    child.once('exit', () => resolve())
    child.kill(signal)
  })
}

/** Lets something happen that comes from outside the window. */
export async function control(
  address: string,
  request: { readonly do: string; readonly [field: string]: unknown },
): Promise<unknown> {
  const token = await tokenOf(address)
  const response = await fetch(`${address}${token}/control`, { method: 'POST', body: JSON.stringify(request) })
  const answer = await response.text()
  if (!response.ok) throw new Error(answer || `The host refused "${request.do}".`)
  // An empty answer becomes undefined, because JSON.parse throws on an empty text.
  return answer ? JSON.parse(answer) : undefined
}

export async function tokenOf(address: string): Promise<string> {
  const page = await (await fetch(address)).text()
  return /name="brisel-run" content="(\w+)"/.exec(page)?.[1] ?? ''
}
