/*
 * Takes designs that are stored in different ways through one and the same round: made, changed,
 * closed with the change unsaved, and looked for again after a restart. The table at the end gives
 * each kind its three steps, and a single test body runs them. `make` and `change` work in the
 * first window, `check` in a new one, so what it finds can't come from the first page's memory.
 * The design's id is all that the test carries over.
 */
import type { Page } from 'playwright'
import { expect, test } from 'vitest'
import { addToText, editorIs, editorIsFree, makeDesign, stored, writeOn } from './editing'
import { startStudio } from './startStudio'

/**
 * A string has to match the whole name, capitals included. For a regular expression Playwright
 * ignores `exact`.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })

const write = (page: Page) => addToText(page, ' by hand')
const isWritten = async (page: Page) => expect((await stored(page)).scene).toContain(' by hand')

const notes = (page: Page) => page.getByRole('textbox', { name: 'Speaker notes' })

/**
 * Serves both `change` and `check`, each in a window of its own where the slider has yet to be
 * opened by this press.
 */
async function openBrightness(page: Page) {
  await button(page, 'Adjust').click()
  return page.getByRole('slider', { name: 'Brightness' })
}

const photo = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg=='

/** The agent edits a picture itself when it gets one for that. */
async function bringPhoto(page: Page): Promise<void> {
  await page.getByLabel('Design brief').fill('fail')
  await page.keyboard.press('Enter')
  // The first answer has to be over before the picture is added, so that the picture goes with a
  // second message.
  await page.getByText('Response interrupted.').waitFor()
  await button(page, 'Add files and folders').click()
  // Waiting starts before the click that opens the chooser; begun afterwards, it could miss the
  // event.
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('menuitem', { name: 'Add photos & files' }).click()
  await (await chooser).setFiles({
    name: 'harbour.png',
    mimeType: 'image/png',
    buffer: Buffer.from(photo, 'base64'),
  })
  await page.getByLabel('Use harbour.png as').selectOption('edit')
  await page.getByLabel('Message your agent').fill('Make it warmer')
  // Nothing is sent while the host still takes the choice: the button can't be pressed, and Enter does nothing.
  await button(page, 'Send message').click()
  await page.getByText('Suggested next').waitFor({ timeout: 60_000 })
  await editorIsFree(page)
}

/**
 * `change` has to leave the editor dirty, because the test waits for that next. `check` gets a
 * page in which the design is already open and free.
 */
interface Kind {
  readonly make: (page: Page) => Promise<void>
  readonly change: (page: Page) => Promise<void>
  readonly check: (page: Page) => Promise<void>
}

/** Those that are stored in other ways than a poster. */
const kinds: Readonly<Record<string, Kind>> = {
  'a deck with another slide, another order and notes': {
    make: (page) => makeDesign(page, 'Slides for our clay days, 3 slides'),
    async change(page) {
      await button(page, 'Add slide').click()
      // Three slides are asked for, so the added one is number 4. Moving it up makes it number 3,
      // which is where `check` looks for its notes.
      await button(page, 'Show slide 4').press('Alt+ArrowUp')
      // Slide and order are saved first. What is dirty when the window closes is then the notes
      // alone.
      await button(page, 'Save').click()
      await editorIs(page, 'saved')
      await button(page, 'Expand speaker notes').click()
      // The window is closed while the field still has the focus.
      await notes(page).fill('Welcome everybody')
    },
    async check(page) {
      await button(page, 'Show slide 3').click()
      await button(page, 'Expand speaker notes').click()
      await expect.poll(() => notes(page).inputValue()).toBe('Welcome everybody')
      // A fourth slide shows that the added one has joined the other three and replaced none.
      await button(page, 'Show slide 4').waitFor()
    },
  },
  'a store listing': {
    make: (page) => makeDesign(page, 'App store screenshots for a running app'),
    // The window is closed while the text is still open.
    change: (page) => writeOn(page, ' by hand'),
    check: isWritten,
  },
  'a campaign in several formats': {
    make: (page) => makeDesign(page, 'A campaign for the market'),
    change: write,
    check: isWritten,
  },
  'a film of several scenes': {
    make: (page) => makeDesign(page, 'A storyboard for the harbour run'),
    change: write,
    check: isWritten,
  },
  'a photo': {
    make: bringPhoto,
    // End takes the slider to its greatest value, which `check` reads back as the string '1'.
    change: (page) => openBrightness(page).then((slider) => slider.press('End')),
    check: async (page) => expect((await openBrightness(page)).inputValue()).resolves.toBe('1'),
  },
}

test.each(Object.entries(kinds))(
  '%s is found again after a restart as it was left',
  async (_, { make, change, check }) => {
    const studio = await startStudio()
    const page = await studio.open()
    await make(page)
    await change(page)
    // Without this wait the window could close before the editor has noticed the change, and
    // nothing unsaved would be put to the test.
    await editorIs(page, 'dirty')
    expect(await studio.control({ do: 'close' })).toEqual({ error: null })
    // The id is read while the first page is still there to be asked.
    const { id } = await stored(page)
    await page.close()
    await studio.restart()

    const again = await studio.open()
    // Either button shows that the window is up. Only then is it told to open the design.
    await again
      .getByRole('button', { name: /^Back to|^New$/ })
      .first()
      .waitFor()
    await studio.control({ do: 'openDesign', id })
    await editorIsFree(again)
    await check(again)
  },
)
