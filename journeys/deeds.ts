/*
 * Keeps a table of things a person can do in the window, each written so that it can be carried
 * through while the host goes away and comes back. An entry says which design it needs, how to do
 * it and what should remain of its words, so that a caller can run any of them alike. Steps that
 * depend on the host are wrapped in `until` and look at the window before they act again, so that
 * a repeat does not do twice what was already done. The helpers below the table share this pattern
 * for fields, styles and the timeline.
 */
import type { Locator, Page } from 'playwright'
import type { Snapshot } from 'renderer/bridge'
import { button } from 'tools/testing/inStudio'
import { addToText, pickVariant, pull } from './editing'
import { goHome, press, until } from './patiently'

/** Something that a person does in the window, whose host may be gone at any moment. */
export interface Deed {
  /** Begins the brief of the design in which it is done; without one it begins anywhere. */
  readonly on?: 'Poster' | 'Film' | 'Flyer' | 'Card'
  /** Does it and writes `word`, if it writes, until the window shows that as taken. Throws when something typed has gone. */
  readonly do: (page: Page, word: string) => Promise<unknown>
  /** What becomes of its words: each takes the place of the one before, or there are none. By default all of them stay. */
  readonly words?: 'replaced' | 'none'
}

export const deeds: Readonly<Record<string, Deed>> = {
  'text of a poster': { on: 'Poster', do: (page, word) => addToText(page, ` ${word}`) },
  'text of a film': { on: 'Film', do: (page, word) => addToText(page, ` ${word}`) },

  'size in the inspector': {
    on: 'Poster',
    words: 'none',
    async do(page) {
      await page.getByRole('button', { name: 'Edit: Text' }).last().press('Enter')
      await press(page, 'Show Inspector', page.getByRole('button', { name: 'Close Inspector' }))
      const size = page.getByRole('spinbutton', { name: 'Select font size' }).first()
      // The new size always differs from the old one, so there is an edit each time: 24 becomes
      // 31, 30 becomes 7 and 36 becomes 13. For sizes from 0 up it stays at 7 or more and below
      // 37, however often this is repeated.
      await size.fill(`${(Number.parseFloat(await size.inputValue()) % 30) + 7}`)
      await size.press('Enter')
    },
  },

  'name of a layer': {
    on: 'Poster',
    words: 'replaced',
    async do(page, word) {
      // The name is typed into whatever the double click has focused, and the deed ends when the
      // tree itself shows the word.
      const layers = page.getByRole('tree', { name: 'Layers' }).getByRole('treeitem')
      await press(page, 'Layers', layers.first())
      await layers.last().dblclick()
      await page.keyboard.type(word)
      await page.keyboard.press('Enter')
      await layers.getByText(word).waitFor()
    },
  },

  'variants, there and back': {
    on: 'Card',
    async do(page, word) {
      // The word is written on one variant, which is then left and picked again. It has to survive
      // both changes, since by default the words of this deed are expected to stay.
      await pickVariant(page, 'Other colours')
      await addToText(page, ` ${word}`)
      await pickVariant(page, 'Turned around')
      await pickVariant(page, 'Other colours')
    },
  },

  'clip made shorter': {
    on: 'Film',
    words: 'none',
    do: (page) =>
      onTimeline(page, /^Headline, /, async ({ x, y, width, height }) => {
        // Takes hold 4 pixels inside the right edge and pulls 12 to the left. A clip at x 100 that
        // is 80 wide is gripped at 176 and let go at 164.
        await pull(page, [x + width - 4, y + height / 2], -12)
      }),
  },
  'clip moved': {
    on: 'Film',
    words: 'none',
    do: (page) =>
      onTimeline(page, /^Text 1.1, /, async ({ x, y, width, height }) => {
        // Gripped in the middle, far from the edges, so that the clip moves and keeps its length.
        await pull(page, [x + width / 2, y + height / 2], 30)
      }),
  },
  'clip split': {
    on: 'Film',
    words: 'none',
    do: (page) =>
      onTimeline(page, /^Text 1.2, /, async ({ x, y, width, height }) => {
        await page.mouse.click(x + width / 2, y + height / 2)
        // The second click has the same x as the first but lies at the height of the playhead, 6
        // pixels below its top, so that both point to the middle of the clip.
        const { y: top } = (await page.getByRole('slider', { name: 'Playhead' }).boundingBox())!
        await page.mouse.click(x + width / 2, top + 6)
        await page.getByRole('button', { name: 'Split Clip' }).click()
      }),
  },
  caption: {
    on: 'Film',
    async do(page, word) {
      const caption = page.locator('textarea[name="captionContent"]').first()
      const begin = page.getByRole('button', { name: 'Create manually' })
      // A film that has captions shows the field at once, and one without offers to create them.
      // Waiting for either lets the deed run again on the same film.
      await press(page, 'Captions', caption.or(begin).first())
      if (await begin.isVisible()) await begin.click()
      await caption.fill(word)
    },
  },

  'picture made by AI': {
    on: 'Flyer',
    words: 'none',
    async do(page, word) {
      const prompt = page.getByRole('textbox', { name: 'Prompt' })
      const generate = button(page, 'Generate')
      const question = page.getByRole('alertdialog', { name: 'Generating costs credits' })
      const pictures = page.getByRole('button', { name: 'Edit: Graphic' })
      const refusal = page.getByText(/could not|couldn’t|can’t|failed|not running/i).first()
      const retry = page.getByRole('button', { name: 'Retry' })
      // After a failure the panel may show Retry in place of the prompt, so either one will do to
      // go on.
      await press(page, 'AI', prompt.or(retry).first())
      await until(async () => {
        if (await retry.isVisible()) await retry.click()
        // Filled again on each round, because a retry may bring back an empty field. The short
        // timeout keeps a missing field from using up the whole wait.
        await prompt.fill(word, { timeout: 2000 })
        return generate.isEnabled()
      })
      // Taken before the click, since both the end of the deed and the price in its error are
      // measured against it.
      const before = { credits: await credits(page), pictures: await pictures.count() }
      await generate.click()
      let refused = ''
      // Ends in one of two ways: a refusal was read, or there are more pictures than before and
      // Generate can be pressed again. The question about credits is answered whenever it shows.
      await until(async () => {
        if (await question.isVisible()) await question.getByRole('button', { name: 'Generate' }).click()
        if (await refusal.isVisible()) refused = await refusal.innerText()
        return refused || ((await pictures.count()) > before.pictures && (await generate.isEnabled()))
      })
      // Tells what the failure cost: with 10 credits before and 8 after, it reports 2 paid.
      if (refused) throw new Error(`${refused} (${before.credits - (await credits(page))} credits paid)`)
    },
  },

  'message to the agent': {
    on: 'Card',
    async do(page, word) {
      const field = page.getByLabel('Message your agent')
      await field.fill(`Thank you ${word}`)
      await until(async () => {
        // Enter is pressed only while the word is still in the field, so a message that has left
        // is not sent twice.
        if ((await field.inputValue()).includes(word)) await field.press('Enter')
        await page.locator('.messages').getByText(word).first().waitFor({ timeout: 2000 })
        // Seeing the word among the messages is not enough; the field must be empty too.
        return (await field.inputValue()) === ''
      })
      // Generous, because the button may be a while in coming back after a message.
      await page.getByRole('button', { name: 'Send message' }).waitFor({ timeout: 60_000 })
    },
  },
  'name of a design': {
    on: 'Poster',
    words: 'replaced',
    async do(page, word) {
      const title = page.locator('.chat-topbar-name')
      const field = page.getByRole('textbox', { name: 'Chat name' })
      await title.click()
      await page.getByRole('menuitem', { name: 'Rename' }).click()
      await field.fill(word)
      await takenOrInField(page, field, word, title.getByText(word))
    },
  },

  'brief for a new design': {
    async do(page, word) {
      await goHome(page)
      const brief = page.getByLabel('Design brief')
      await brief.fill(`A poster for ${word}`)
      await until(async () => {
        // Once the brief has been taken its field is gone, and pressing again could ask for a
        // second design.
        if (await brief.isVisible()) await brief.press('Enter')
        await page.getByText(`A poster for ${word}`).first().waitFor({ timeout: 5000 })
        // The words must show on the page and the field must have gone, as the text alone could
        // still be the one in waiting.
        return !(await brief.isVisible())
      })
    },
  },

  'notes of a style': {
    words: 'replaced',
    async do(page, word) {
      await openStyle(page)
      const notes = page.getByRole('textbox', { name: 'More notes' })
      // Anchored at both ends, so that names which merely begin with "More" do not match.
      await press(page, /^More$/, page.getByRole('region', { name: 'More notes' }))
      await press(page, /^(Add|Edit) More notes/, notes)
      await notes.fill(word)
      await until(async () => {
        // While the field is open, its words must still be there: they may wait for a host, but
        // their loss fails the deed. Once it has closed, there is nothing left to save and only
        // the panel has to come to rest.
        if (await notes.isVisible()) {
          if ((await notes.inputValue()) !== word) throw new Error('What was typed is gone from its field.')
          await button(page, 'Save').click({ timeout: 2000 })
        }
        await page.waitForTimeout(500)
        return (await isQuiet(page)) && !(await notes.isVisible())
      })
    },
  },
  'name of a colour': {
    words: 'replaced',
    async do(page, word) {
      await openStyle(page)
      const palette = page.getByRole('group', { name: 'Palette' })
      await palette
        .getByRole('button', { name: /^Edit / })
        .first()
        .click()
      const field = page.getByRole('textbox', { name: 'Name' })
      await field.fill(word)
      // The space after the word ends the name within the title, so that "Rust" does not match a
      // colour called "Rusty".
      await takenOrInField(page, field, word, palette.locator(`[title^="${word} "]`).first())
    },
  },
}

/** Presses Enter in a field until its words are taken. They may wait there as long as they like, but not go. */
async function takenOrInField(page: Page, field: Locator, word: string, taken: Locator): Promise<void> {
  await until(async () => {
    // Enter is pressed only if the field holds exactly these words. Pressing it on an emptied or
    // changed field could store something else.
    if ((await field.isVisible()) && (await field.inputValue()) === word) await field.press('Enter')
    await page.waitForTimeout(500)
    return taken.isVisible()
  })
}

async function openStyle(page: Page): Promise<void> {
  await goHome(page)
  // Matched exactly, so that a longer text with this word in it is not clicked instead.
  const style = page.getByRole('main').getByText('Tidewater', { exact: true }).first()
  await press(page, 'Styles', style)
  await until(async () => {
    // An earlier round may have opened the style already, and then the list with its name is gone.
    if (await style.isVisible()) await style.click({ timeout: 3000 })
    await page.locator('.style-panel').waitFor({ timeout: 5000 })
    return true
  })
}

/**
 * Compared with the text 'false', so a missing attribute does not count as quiet.
 */
const isQuiet = async (page: Page) => (await page.locator('.style-panel').getAttribute('aria-busy')) === 'false'

async function credits(page: Page): Promise<number> {
  // Kept outside the callback, which returns only whether the wait is over. Returning the credits
  // themselves would make 0 look like a failed try.
  let left: number | null | undefined
  await until(async () => {
    const { account } = await page.evaluate(async () => (await window.brisel!.invoke('snapshot')) as Snapshot)
    left = account.credits
    return true
  })
  // Accounts that state no credits count as 0, which keeps the subtraction in the error message a
  // number.
  return left ?? 0
}

type Box = NonNullable<Awaited<ReturnType<Locator['boundingBox']>>>

/** Does something with the longest of these clips, after which the timeline looks different. */
async function onTimeline(page: Page, name: RegExp, gesture: (clip: Box) => Promise<void>): Promise<void> {
  const clips = page.getByRole('button', { name })
  await press(page, 'Expand Timeline', clips.first())
  const look = async () => {
    // A clip that is not visible has no box and is left out.
    const boxes = (await Promise.all((await clips.all()).map((clip) => clip.boundingBox()))).filter(
      (box) => box !== null,
    )
    // The widest comes first, which gives gestures the most room.
    return boxes.sort((a, b) => b.width - a.width)
  }
  const before = await look()
  // At least one visible clip must match, since the first box is used without a check.
  await gesture(before[0]!)
  // Compares position and size of every matching clip, so a moved, shortened or added one ends the
  // wait.
  await until(async () => JSON.stringify(await look()) !== JSON.stringify(before))
}
