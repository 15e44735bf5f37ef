/**
 * Kills the host at random while somebody works through the window, and counts what is lost of what was shown as stored:
 * `npm run script -- journeys/killAtRandom.ts 60` does so for an hour.
 */
import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setTimeout as pause } from 'node:timers/promises'
import { TestWindow } from 'platform/host/testing/TestWindow'
import { chromium, type Page } from 'playwright'
import { requireChromium } from 'tools/chromium'
import { addToText, editorIsFree, makeDesign, stored } from './editing'
import { control, endHost, startHost, tokenOf } from './startHost'

const end = Date.now() + Number(process.argv.find((word) => /^[\d.]+$/.test(word)) ?? 5) * 60_000
const data = await mkdtemp(join(tmpdir(), 'brisel-kills-'))
let host = await startHost(['--data', data, '--speed', '0'])
const { port } = new URL(host.address)
const browser = await chromium.launch({ executablePath: requireChromium() })
const page = await browser.newPage({ viewport: { width: 1400, height: 900 }, reducedMotion: 'reduce' })
page.setDefaultTimeout(20_000)
await page.goto(host.address)
const making = ['A storyboard for the harbour run', 'A poster for a jazz night on 12 June']
const designs: string[] = []
for (const brief of making) {
  await makeDesign(page, brief)
  designs.push((await stored(page)).id)
  await page
    .getByRole('button', { name: /^Back to|^New$/ })
    .first()
    .click()
}

let kills = 0
const killing = (async () => {
  while (Date.now() < end) {
    await pause(2000 + Math.random() * 12_000)
    await endHost(host.process, 'SIGKILL')
    kills++
    await pause(Math.random() * 1500)
    host = await startHost(['--data', data, '--port', port, '--speed', '0'])
  }
})()

/** Words that the window showed as stored, by the design, or the style, that holds them. */
const kept = new Map<string, string[]>()
const keep = (place: string, words: string) => kept.set(place, [...(kept.get(place) ?? []), words])

async function until(holds: () => Promise<unknown>): Promise<void> {
  const patience = Date.now() + 60_000
  while (!(await holds().catch(() => false))) {
    if (Date.now() > patience) throw new Error(`It never came to: ${holds}`)
    await pause(300)
  }
}

/** As someone does who finds that a press had no effect: once more. */
const press = (name: string | RegExp, shown: ReturnType<Page['locator']>) =>
  until(async () => {
    if (await shown.isVisible()) return true
    await page.getByRole('button', { name }).first().click({ timeout: 3000 })
    await shown.waitFor({ timeout: 5000 })
    return true
  })

const home = () =>
  until(async () => {
    if (await page.getByLabel('Design brief').isVisible()) return true
    await page
      .getByRole('button', { name: /^Back to|^New$/ })
      .first()
      .click({ timeout: 3000 })
    return page.getByLabel('Design brief').isVisible()
  })

const writeOnDesign = (id: string) => async (words: string) => {
  await home()
  await until(async () => {
    await control(host.address, { do: 'openDesign', id })
    await page.locator('.brisel-editor-surface').first().waitFor({ timeout: 5000 })
    return true
  })
  await editorIsFree(page)
  await addToText(page, ` ${words}`)
  await until(async () => ((await control(host.address, { do: 'close' })) as { error: null }).error === null)
  keep(id, words)
}

async function writeNotes(words: string): Promise<void> {
  await home()
  const style = page.getByRole('main').getByText('Tidewater', { exact: true }).first()
  await press('Styles', style)
  await until(async () => {
    if (await style.isVisible()) await style.click({ timeout: 3000 })
    await page.locator('.style-panel').waitFor({ timeout: 5000 })
    return true
  })
  const notes = page.getByRole('textbox', { name: 'More notes' })
  await press(/^More$/, page.getByRole('region', { name: 'More notes' }))
  await press(/^(Add|Edit) More notes/, notes)
  await notes.fill(words)
  await until(async () => {
    if (await notes.isVisible()) {
      if ((await notes.inputValue()) !== words) throw new Error('What was typed is gone from its field.')
      await page.getByRole('button', { name: 'Save', exact: true }).click({ timeout: 2000 })
    }
    await pause(500)
    const isQuiet = (await page.locator('.style-panel').getAttribute('aria-busy')) === 'false'
    return isQuiet && !(await notes.isVisible())
  })
  kept.set('notes', [words])
}

const works = {
  film: writeOnDesign(designs[0]!),
  poster: writeOnDesign(designs[1]!),
  notes: writeNotes,
}
const done: Record<string, number> = {}
for (let round = 1; Date.now() < end; round++) {
  const [name, work] = Object.entries(works)[round % 3]!
  const words = `word${round}`
  try {
    await work(words)
    done[name] = (done[name] ?? 0) + 1
  } catch (error) {
    console.log(`${name} ${words}: ${error instanceof Error ? error.message.split('\n', 3).join(' ') : error}`)
    await page.screenshot({ path: join(tmpdir(), `brisel-kills-${round}.png`) }).catch(() => {})
    await page.keyboard.press('Escape')
  }
}

await killing
const window = await TestWindow.open({ address: host.address, token: await tokenOf(host.address) })
const brands = (await window.invoke('snapshot')).brands ?? []
let lost = 0
for (const [place, words] of kept) {
  const text =
    place === 'notes'
      ? JSON.stringify(await Promise.all(brands.map(({ id }) => window.invoke('brandOpen', { id }))))
      : atob((await window.invoke('open', { id: place })).scene?.slice(4) ?? '')
  for (const word of words) if (!text.includes(word)) lost += console.log(`Lost: ${word} of ${place}`) ?? 1
}
console.log(`${kills} kills, done: ${JSON.stringify(done)}, lost: ${lost}`)
await browser.close()
await endHost(host.process, 'SIGTERM')
await rm(data, { recursive: true, force: true })
process.exit(lost ? 1 : 0)
