/*
 * Drives the typeface library panel in a real browser, with made-up sources registered in a shared
 * editor. Before each test a new text block is put on the page and selected; a test then adds a
 * source, points the library entry to it and opens the panel. One test walks through groups,
 * search and the language filter, the other presses cards and reads back what the block was set
 * in.
 */
import type { FontStyle, FontWeight } from 'editor-kit/module'
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { beforeEach, expect, onTestFinished, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'

const panel = '//zv.zelvan.panel/inspector/typefaceLibrary'

let at: EditorAtWork
let text: number

/**
 * The `subFamily` is what the tests later look for as a card's name, so the bold font is found as
 * `bold normal`.
 */
const font = (weight: FontWeight, style: FontStyle = 'normal') => ({
  uri: `data:,${weight}${style}`,
  subFamily: `${weight} ${style}`,
  weight,
  style,
})

/** A source of typefaces, each of one group, which is its language as well. */
function addTypefaces(id: string, typefaces: Readonly<Record<string, string>>) {
  const { asset } = at.engine
  asset.addLocalSource(id)
  // The editor is shared between tests, so a source that stayed would still be registered when the
  // next one runs.
  onTestFinished(() => asset.removeSource(id))
  for (const [name, group] of Object.entries(typefaces))
    asset.addAssetToSource(id, {
      id: name,
      groups: [group],
      label: { en: name },
      meta: { languages: group },
      payload: { typeface: { name, fonts: [font('normal', 'italic'), font('bold')] } },
    })
}

beforeEach(async () => {
  at = await sharedEditor()
  const { block } = at.engine
  text = block.create('text')
  block.appendChild(at.page, text)
  block.replaceText(text, 'Letters')
  at.select(text)
})

const open = (...sourceIds: string[]) => {
  at.trelvo.ui.updateAssetLibraryEntry('zv.zelvan.typefaces', { sourceIds, showGroupOverview: true })
  at.trelvo.ui.openPanel(panel)
}
/**
 * Exact, since names are otherwise matched by part: `Plain` would also find `Show styles of
 * Plain`.
 */
const card = (name: string) => page.getByRole('button', { name, exact: true })

test('one goes through groups and back, and a search shows what it finds instead', async () => {
  // Two more than the five that a group previews: `Face 0` to `Face 4` show at once, `Face 5` and
  // `Face 6` only behind `More (7)`, which counts the whole group.
  const latin = Object.fromEntries(Array.from({ length: 7 }, (_, index) => [`Face ${index}`, 'latin']))
  addTypefaces('one', { ...latin, Кириллица: 'cyrillic' })
  open('one')
  await expect.element(card('Face 4')).toBeVisible()
  expect(card('Face 5').elements()).toHaveLength(0)
  await page.getByRole('button', { name: 'More (7)' }).click()
  await expect.element(card('Face 6')).toBeVisible()
  await expect.element(page.getByRole('navigation', { name: 'Breadcrumb' })).toHaveTextContent('Typefaces/Latin')
  await page.getByRole('button', { name: 'Typefaces' }).click()
  await expect.element(card('Кириллица')).toBeVisible()

  await userEvent.fill(page.getByRole('textbox', { name: 'Search typefaces …' }), 'Face 6')
  await expect.element(card('Face 6')).toBeVisible()
  await expect.poll(() => card('Кириллица').elements().length).toBe(0)
  await page.getByRole('button', { name: 'Clear search' }).click()
  await page.getByRole('button', { name: 'Filter' }).click()
  await page.getByRole('button', { name: 'All – Script' }).click()
  await expect
    .poll(() =>
      page
        .getByRole('option')
        .elements()
        .map((option) => option.textContent),
    )
    .toEqual(['All', 'Cyrillic', 'Latin'])
  await page.getByRole('option', { name: 'Cyrillic' }).click()
  await expect.element(card('Кириллица')).toBeVisible()
  await expect.poll(() => card('Face 1').elements().length).toBe(0)
})

test('a font is set by one press and one step, also where its weight and style come with none of the present ones', async () => {
  const { block } = at.engine
  // Its fonts are normal italic and bold normal, so going from one to the other changes weight and
  // style together.
  addTypefaces('two', { Plain: 'latin' })
  open('two')
  await card('Plain').click()
  await page.getByRole('button', { name: 'Show styles of Plain' }).last().click()
  await card('normal italic').last().click()
  expect([block.getTextFontWeights(text), block.getTextFontStyles(text)]).toEqual([['normal'], ['italic']])
  await card('bold normal').last().click()
  expect([block.getTextFontWeights(text), block.getTextFontStyles(text)]).toEqual([['bold'], ['normal']])
  expect(block.getTypefaces(text).map(({ name, fonts }) => [name, fonts.length])).toEqual([['Plain', 2]])
  // One step for each press: the typeface, the italic and the bold.
  expect(at.steps).toEqual(Array(3).fill('action.property.update'))
})
