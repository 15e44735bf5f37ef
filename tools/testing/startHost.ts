/*
 * Runs the studio in a child process and learns from its output when it is ready. `startHost`
 * hands over the running child, and its caller passes that to `endHost` to stop it.
 */
import { type ChildProcess, spawn } from 'node:child_process'
import { join } from 'node:path'
import { projectRoot } from '../typescript/areas.mjs'

/** Starts the studio as `npm start` does, and gives its address once it can be opened. */
export function startHost(
  args: readonly string[],
): Promise<{ readonly process: ChildProcess; readonly address: string }> {
  const child = spawn(process.execPath, [join(projectRoot, 'tools', 'run.mjs'), 'start', '--no-open', ...args], {
    stdio: ['ignore', 'pipe', 'pipe'],
  })
  return new Promise((resolve, reject) => {
    let output = ''
    // Output comes in pieces that may break anywhere, so both streams are joined before a line
    // beginning with `http:` is looked for.
    const read = (piece: Buffer) => {
      output += piece
      const address = /^http:\S+$/m.exec(output)?.[0]
      if (address) resolve({ process: child, address })
    }
    child.stdout.on('data', read)
    child.stderr.on('data', read)
    child.on('exit', () => reject(new Error(`The studio did not start: ${output}`)))
  })
}

export function endHost(child: ChildProcess, signal: NodeJS.Signals): Promise<void> {
  // A child that has ended emits no second `exit`, so waiting for one would never finish.
  if (child.exitCode !== null || child.signalCode !== null) return Promise.resolve()
  return new Promise((resolve) => {
    child.once('exit', () => resolve())
    child.kill(signal)
  })
}
