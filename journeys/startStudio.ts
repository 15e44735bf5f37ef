import { type ChildProcess, spawn } from 'node:child_process'
import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { type Browser, chromium, type Locator, type Page } from 'playwright'
import { requireChromium } from 'tools/chromium'
import { projectRoot } from 'tools/typescript/areas.mjs'
import { onTestFinished } from 'vitest'

interface StudioSettings {
  readonly profile?: 'ready' | 'new'
  /** Factor on the waits of the scripted agent; none at all by default. */
  readonly speed?: number
}

let browser: Promise<Browser> | undefined

/** The studio as `npm start` gives it, with a data folder of its own, until the test ends. */
export async function startStudio({ profile = 'ready', speed = 0 }: StudioSettings = {}) {
  const data = await mkdtemp(join(tmpdir(), 'brisel-journey-'))
  let host = await startHost(['--data', data, '--profile', profile, '--speed', String(speed)])
  browser ??= chromium.launch({ executablePath: requireChromium() })
  const context = await (await browser).newContext({ viewport: { width: 1400, height: 900 }, reducedMotion: 'reduce' })
  onTestFinished(async () => {
    await context.close()
    await end(host.process, 'SIGTERM')
    await rm(data, { recursive: true, force: true, maxRetries: 3 })
  })

  const { port } = new URL(host.address)
  return {
    address: host.address,
    /** Opens a window of the studio. */
    async open(): Promise<Page> {
      const page = await context.newPage()
      await page.goto(host.address)
      return page
    },
    /** Ends the host as a crash or a power cut would. */
    kill: () => end(host.process, 'SIGKILL'),
    /** Starts the host again on the same port and data. */
    async restart(): Promise<void> {
      await end(host.process, 'SIGTERM')
      host = await startHost(['--data', data, '--port', port, '--speed', String(speed)])
    },
    /** Lets something happen that comes from outside the window. */
    async control(request: { readonly do: string; readonly [field: string]: unknown }): Promise<unknown> {
      const text = await (await fetch(host.address)).text()
      const token = /name="brisel-run" content="(\w+)"/.exec(text)?.[1]
      const response = await fetch(`${host.address}${token}/control`, { method: 'POST', body: JSON.stringify(request) })
      const answer = await response.text()
      if (!response.ok) throw new Error(answer || `The host refused "${request.do}".`)
      return answer ? JSON.parse(answer) : undefined
    },
  }
}

/** Holds the agent and lets it do one thing after the other until something shows. */
export async function workUntil(studio: Studio, page: Page, shown: Locator): Promise<void> {
  for (let steps = 0; !(await shown.isVisible()); steps++) {
    if (steps > 50) throw new Error(`The agent never came to ${shown}.`)
    await studio.control({ do: 'step' })
    // The answer comes after every push before it.
    await page.evaluate(async () => {
      await window.brisel!.invoke('snapshot')
      await new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn)))
    })
  }
}

export type Studio = Awaited<ReturnType<typeof startStudio>>

function startHost(args: readonly string[]): Promise<{ readonly process: ChildProcess; readonly address: string }> {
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
    child.on('exit', () => reject(new Error(`The studio did not start: ${output}`)))
  })
}

function end(child: ChildProcess, signal: NodeJS.Signals): Promise<void> {
  if (child.exitCode !== null || child.signalCode !== null) return Promise.resolve()
  return new Promise((resolve) => {
    child.once('exit', () => resolve())
    child.kill(signal)
  })
}
