/*
 * Gives `testKept` a deck whose number of slides, order and notes are all changed, and looks for
 * the three after the restart.
 */
import type { Page } from 'playwright'
import { button, makeDesign, save } from 'tools/testing/inStudio'
import { expect } from 'vitest'
import { testKept } from './keptDesigns'

const notes = (page: Page) => page.getByRole('textbox', { name: 'Speaker notes' })

testKept('a deck with another slide, another order and notes', {
  make: (page) => makeDesign(page, 'Slides for our clay days, 3 slides'),
  async change(page) {
    await button(page, 'Add slide').click()
    // Slide 4 moves up and becomes slide 3, which is why the notes are looked for there.
    await button(page, 'Show slide 4').press('Alt+ArrowUp')
    // Saved before the notes are written, so that they alone are left for the closing to store.
    await save(page)
    await button(page, 'Expand speaker notes').click()
    // The window is closed while the field still has the focus.
    await notes(page).fill('Welcome everybody')
  },
  async check(page) {
    await button(page, 'Show slide 3').click()
    await button(page, 'Expand speaker notes').click()
    await expect.poll(() => notes(page).inputValue()).toBe('Welcome everybody')
    // Three slides from the brief and the added one make four.
    await button(page, 'Show slide 4').waitFor()
  },
})
