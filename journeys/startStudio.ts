import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { type Browser, chromium, type Locator, type Page } from 'playwright'
import { requireChromium } from 'tools/chromium'
import { button, editorIsFree } from 'tools/testing/inStudio'
import { endHost, startHost } from 'tools/testing/startHost'
import { onTestFinished } from 'vitest'
import { control } from './control'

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
    await endHost(host.process, 'SIGTERM')
    await rm(data, { recursive: true, force: true, maxRetries: 3 })
  })

  const { port } = new URL(host.address)
  /** Lets something happen that comes from outside the window. */
  const ask = (request: Parameters<typeof control>[1]) => control(host.address, request)
  const open = async (): Promise<Page> => {
    const page = await context.newPage()
    await page.goto(host.address)
    return page
  }
  return {
    address: host.address,
    /** The folder that holds the person's designs. */
    data,
    /** Opens a window of the studio. */
    open,
    /** Opens another window, in which a design is shown. */
    async openDesign(id: string): Promise<Page> {
      const page = await open()
      await button(page, /^Back to|^New$/)
        .first()
        .waitFor()
      await ask({ do: 'openDesign', id })
      await editorIsFree(page)
      return page
    },
    /** Ends the host as a crash or a power cut would. */
    kill: () => endHost(host.process, 'SIGKILL'),
    /** Starts the host again on the same port and data. */
    async restart(): Promise<void> {
      await endHost(host.process, 'SIGTERM')
      host = await startHost(['--data', data, '--port', port, '--speed', String(speed)])
    },
    control: ask,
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
