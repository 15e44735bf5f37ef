/**
 * Kills the host at random while somebody works through the window, and counts what is lost of what was shown as stored:
 * `npm run script -- journeys/killAtRandom.ts 60` does so for an hour. A word after the time does only the deeds with it.
 */
import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setTimeout as pause } from 'node:timers/promises'
import { TestWindow } from 'platform/host/testing/TestWindow'
import { chromium } from 'playwright'
import type { Snapshot } from 'renderer/bridge'
import { requireChromium } from 'tools/chromium'
import { editorIsFree, makeDesign, sendMessage } from 'tools/testing/inStudio'
import { endHost, startHost } from 'tools/testing/startHost'
import { control, tokenOf } from './control'
import { type Deed, deeds } from './deeds'
import { stored } from './editing'
import { goHome, until } from './patiently'

/**
 * Without arguments it runs for five minutes and does every deed, since each name includes the
 * empty string.
 */
const [minutes = '5', only = ''] = process.argv.slice(2)
const data = await mkdtemp(join(tmpdir(), 'brisel-kills-'))
let host = await startHost(['--data', data, '--speed', '0'])
/**
 * Later hosts get the same port, so the page keeps its address and has to find its way back
 * without being loaded again.
 */
const { port } = new URL(host.address)
const browser = await chromium.launch({ executablePath: requireChromium() })
const page = await browser.newPage({ viewport: { width: 1400, height: 900 }, reducedMotion: 'reduce' })
page.setDefaultTimeout(20_000)
await page.goto(host.address)

const briefs = {
  Poster: 'A poster for a jazz night on 12 June',
  Film: 'A short video for our harbour run on 12 June at the old pier, free entry',
  Flyer: 'A flyer for the market',
  Card: 'A card for a birthday',
}
const designs = new Map<Deed['on'], string>()
// The designs are made before the killing starts, so the setup runs undisturbed and its time isn't
// counted.
for (const [kind, brief] of Object.entries(briefs)) {
  await makeDesign(page, brief)
  designs.set(kind as Deed['on'], (await stored(page)).id)
  if (kind === 'Card') {
    await sendMessage(page, 'Show me other versions')
    await page.locator('.messages').getByText('Three variations lie beside the original').waitFor({ timeout: 60_000 })
  }
  await goHome(page)
}

const end = Date.now() + Number(minutes) * 60_000
let kills = 0
/**
 * Runs beside the deeds and is awaited after them. Each kill is followed by a start within the
 * same round, so a host is running once this has ended.
 */
const killing = (async () => {
  while (Date.now() < end) {
    // Between 2 and 14 seconds. The time is checked before the pause, so the last kill can fall
    // after the end.
    await pause(2000 + Math.random() * 12_000)
    // SIGKILL can't be caught, so the host gets no chance to finish writing.
    await endHost(host.process, 'SIGKILL')
    kills++
    // Now and then it stays away for longer than a request waits for it.
    await pause(kills % 8 === 0 ? 15_000 : Math.random() * 1500)
    host = await startHost(['--data', data, '--port', port, '--speed', '0'])
  }
})()

let lost = 0
const tellLoss = (what: string) => {
  lost++
  console.log(`Lost: ${what}`)
}
/** What the window showed as stored: words, by the deed where each takes the place of the one before, and whole scenes. */
const words = new Map<string, string>()
/**
 * By the id of the design, as it was when a close last succeeded.
 */
const scenes = new Map<string, string>()

/** What the host holds of the design on screen. */
async function sceneOf(id: string): Promise<string> {
  let scene: string | null | undefined
  await until(async () => {
    const { active } = await page.evaluate(async () => (await window.brisel!.invoke('snapshot')) as Snapshot)
    scene = active?.scene
    return scene && active?.id === id
  })
  return scene!
}

/**
 * Opens a design, compares it with how it was left, does the work, and notes the new scene once it
 * is closed without an error. The steps that talk to the host are repeated through `until`,
 * because it may be dead at any moment.
 */
async function workOn(id: string, work: () => Promise<unknown>): Promise<void> {
  await goHome(page)
  await until(async () => {
    await control(host.address, { do: 'openDesign', id })
    await page.locator('.brisel-editor-surface').first().waitFor({ timeout: 5000 })
    return true
  })
  await editorIsFree(page)
  const left = scenes.get(id)
  if (left && left !== (await sceneOf(id))) tellLoss(`${id} isn't as it was left`)
  // Forgotten before the work begins. If the work fails halfway, nobody can say which scene is
  // right, and an old one would be reported as a loss.
  scenes.delete(id)
  await work()
  await until(async () => ((await control(host.address, { do: 'close' })) as { error: null }).error === null)
  scenes.set(id, await sceneOf(id))
}

const chosen = Object.entries(deeds).filter(([name]) => name.includes(only))
const done: Record<string, number> = {}
for (let round = 0; Date.now() < end; round++) {
  const [name, deed] = chosen[round % chosen.length]!
  // Round 7 gives W00007. The fixed width keeps one word from being found inside another, as W1
  // would be in W12.
  const word = `W${String(round).padStart(5, '0')}`
  try {
    if (deed.on) await workOn(designs.get(deed.on)!, () => deed.do(page, word))
    else await deed.do(page, word)
    // Noted only after the deed went through. A replaced word is filed under the deed, so the
    // newer one pushes out the older; others are filed under themselves, and each has to be found
    // at the end.
    if (deed.words !== 'none') words.set(deed.words === 'replaced' ? name : word, word)
    done[name] = (done[name] ?? 0) + 1
  } catch (error) {
    const reason = error instanceof Error ? error.message.split('\n', 3).join(' ') : error
    console.log(`${new Date().toISOString().slice(11, 19)} ${name}, ${word}: ${reason}`)
    await page.screenshot({ path: join(tmpdir(), `brisel-kills-${word}.png`) }).catch(() => {})
    // Closes what the failed deed may have left open, so that the next one starts clear.
    await page.keyboard.press('Escape')
    // It may have been done all the same.
    words.delete(name)
  }
}

// Waits for the last host to be up, as the counting below needs one that answers.
await killing
/**
 * A window of its own asks the host, so nothing that the page still holds can hide a loss.
 */
const witness = await TestWindow.open({ address: host.address, token: await tokenOf(host.address) })
const { documents, brands } = await witness.invoke('snapshot')
/**
 * Words may stand in brands too, so these are searched along with the designs.
 */
const held: unknown[] = await Promise.all((brands ?? []).map(({ id }) => witness.invoke('brandOpen', { id })))
for (const { id } of documents) {
  const { scene, ...design } = await witness.invoke('open', { id })
  // The scene is base64 after its first four characters. It is decoded because the words couldn't
  // be found in the encoded text.
  held.push(design, atob(scene?.slice(4) ?? ''))
  if (scenes.has(id) && scenes.get(id) !== scene) tellLoss(`${id} isn't as it was left`)
}
const text = JSON.stringify(held)
// Where key and word differ, the key is the name of the deed, and the report gives both.
for (const [deed, word] of words) if (!text.includes(word)) tellLoss(deed === word ? word : `${word}, ${deed}`)
console.log(`${kills} kills, lost: ${lost}, done: ${JSON.stringify(done, null, 1)}`)
await browser.close()
await endHost(host.process, 'SIGTERM')
await rm(data, { recursive: true, force: true })
// A loss ends the script with code 1, so that whatever started it can tell.
process.exit(lost ? 1 : 0)
