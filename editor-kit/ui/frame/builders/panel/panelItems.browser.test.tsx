/*
 * Mounts one panel that holds many kinds of item and works them in a real browser as a person
 * would, once in English and once in German. The items read from and write to one shared map, so a
 * deed is checked by the value it leaves under its item's id. Controls are found mostly by their
 * translated names, so a control without its accessible name fails as surely as one that does not
 * write.
 */
import type { Color } from 'editor-kit/api'
import {
  ConfigurationStore,
  type EditorStores,
  ExperimentalUserInterfaceStore,
  StoreProvider,
  UserInterfaceStore,
} from 'editor-kit/ui/stores'
import { sharedEngine, showPart } from 'editor-kit/ui/testing'
import { createTranslator, translateWith } from 'editor-kit/ui/translations'
import { observable } from 'mobx'
import { expect, test } from 'vitest'
import { type Locator, page, userEvent } from 'vitest/browser'
import {
  AssetLibraryViewContext,
  type AssetLibraryViewProps,
  type BuilderRenderContext,
  BuiltComponent,
  ExperimentalPanelBuilder,
  PanelBuilder,
} from '..'

/**
 * The cast lets these three stores pass for the whole set.
 */
const stores = {
  userInterfaceStore: new UserInterfaceStore(),
  experimentalUserInterfaceStore: new ExperimentalUserInterfaceStore(),
  configurationStore: new ConfigurationStore({}),
} as EditorStores

const fonts = ['Inter', 'Lora'].map((label) => ({ id: label, label }))
/**
 * Observable, so that what reads it while rendering can be drawn again after a write. It outlives
 * a single run, which is why the test clears it first.
 */
const values = observable.map<string, unknown>()

/** Each item reads and writes the value of its id, and is called by a text of the editor. */
function declarePanel({ builder }: BuilderRenderContext) {
  const item = <Value,>(id: string, inputLabel: string, start: Value) => ({
    inputLabel,
    value: (values.get(id) ?? start) as Value,
    // void drops the map that set returns, so the setter answers nothing.
    setValue: (value: Value) => void values.set(id, value),
  })
  builder.Section('section', {
    title: 'block.group',
    children() {
      builder.Button('button', { label: 'common.close', onClick: () => values.set('button', 'pressed') })
      builder.TextInput('text', item('text', 'common.search', 'old'))
      builder.TextArea('area', item('area', 'block.text', ''))
      builder.PromptInput('prompt', item('prompt', 'block.caption', ''))
      // Starts at 5; the deed types 12, which max brings down to 9.
      builder.NumberInput('number', { ...item('number', 'common.hue', 5), max: 9, showStepper: true })
      // One step up from 50 gives the 51 that the deed expects.
      builder.Slider('slider', { ...item('slider', 'common.opacity', 50), min: 0, max: 100, step: 1 })
      builder.Checkbox('box', item('box', 'common.on', false))
      builder.Select('select', { ...item('select', 'block.page', fonts[0]!), values: fonts, searchable: true })
      builder.ColorInput('color', {
        ...item<Color>('color', 'common.tint', { r: 1, g: 0, b: 0, a: 1 }),
        label: 'common.tint',
      })
      const { inputLabel, ...tab } = item('tabs', 'block.track', 'a')
      builder.Tabs('tabs', {
        ...tab,
        inputLabel,
        tabs: [
          { id: 'a', label: 'A' },
          { id: 'b', label: 'common.off' },
        ],
      })
      builder.Library('library', { entries: ['stickers'], onSelect: ({ id }) => void values.set('library', id) })
    },
  })
}

/**
 * Draws entries as plain buttons and reports a click with the entry as the asset's id, which is
 * enough to follow onSelect from the declaration to the view.
 */
const LibraryView = ({ entries, onSelect }: AssetLibraryViewProps) =>
  entries.map((entry) => (
    <button type="button" key={entry} onClick={() => onSelect?.({ id: entry })}>
      {entry}
    </button>
  ))

/**
 * The click puts the cursor in the field. Where a field has text already, the keys begin with
 * Control+A, so that typing replaces it.
 */
const write = async (field: Locator, keys: string) => {
  await field.click()
  await userEvent.keyboard(keys)
}
/**
 * Focuses without a click, since clicking a slider could move it before the key is pressed.
 */
const focus = async (field: Locator, keys: string) => {
  ;(field.element() as HTMLElement).focus()
  await userEvent.keyboard(keys)
}
/**
 * The keys that the translator accepts, so a mistyped one fails the type check.
 */
type Text = Parameters<ReturnType<typeof translateWith>>[0]

/** What a person does to each item, found by its name in their language, and what comes of it. */
const deeds: [id: string, act: (t: (key: Text) => string) => Promise<unknown>, value: unknown][] = [
  ['button', (t) => page.getByRole('button', { name: t('common.close') }).click(), 'pressed'],
  ['text', (t) => write(page.getByLabelText(t('common.search')).first(), '{Control>}a{/Control}new{Enter}'), 'new'],
  ['area', (t) => write(page.getByLabelText(t('block.text'), { exact: true }), 'Two{Enter}lines'), 'Two\nlines'],
  ['prompt', (t) => write(page.getByLabelText(t('block.caption')), 'Sun'), 'Sun'],
  [
    'number',
    (t) => write(page.getByRole('spinbutton', { name: t('common.hue') }), '{Control>}a{/Control}12{Enter}'),
    9,
  ],
  ['slider', (t) => focus(page.getByRole('slider', { name: t('common.opacity') }), '{ArrowRight}'), 51],
  ['box', (t) => page.getByRole('checkbox', { name: t('common.on') }).click(), true],
  [
    'select',
    async (t) => {
      // The button's name joins the chosen font and the label, so this relies on the select still
      // having its first value, Inter.
      await page.getByRole('button', { name: `Inter – ${t('block.page')}` }).click()
      // The panel's text input has the same name, so the last match is taken here and the first in
      // the text deed.
      await page
        .getByRole('textbox', { name: t('common.search') })
        .last()
        .fill('lo')
      // Waits until "lo" has narrowed the list to Lora; with both options present, the click would
      // not have a single target.
      await expect.poll(() => page.getByRole('option').elements().length).toBe(1)
      await page.getByRole('option').click()
    },
    fonts[1],
  ],
  ['tabs', (t) => page.getByRole('tab', { name: t('common.off') }).click(), 'b'],
  ['library', () => page.getByRole('button', { name: 'stickers' }).click(), 'stickers'],
  [
    'color',
    async (t) => {
      // The Hex field is looked for only after this click has opened the colour selection.
      await page.getByRole('button', { name: t('common.tint') }).click()
      await write(page.getByRole('textbox', { name: 'Hex' }), '{Control>}a{/Control}0000ff{Enter}')
    },
    { r: 0, g: 0, b: 1, a: 1 },
  ],
]

test.each(['en', 'de'])('every kind of item of a panel works by hand and by its name (%s)', async (locale) => {
  // Without this, the second language would start from the values that the first one left, and a
  // deed could pass without doing anything.
  values.clear()
  const translator = await createTranslator()
  await translator.changeLanguage(locale)
  const t = translateWith(translator)
  await showPart(
    <StoreProvider {...stores}>
      <AssetLibraryViewContext value={LibraryView}>
        <BuiltComponent
          componentId="panel"
          render={declarePanel as never}
          payload={{}}
          builder={PanelBuilder}
          experimentalBuilder={ExperimentalPanelBuilder}
        />
      </AssetLibraryViewContext>
    </StoreProvider>,
    { engine: await sharedEngine(), locale },
  )
  // Waits for the panel to be drawn, and shows that the section's title is translated.
  await expect.element(page.getByRole('heading', { name: t('block.group') })).toBeVisible()
  // The deeds share one mounted panel and run in order, so each meets what the earlier ones left
  // open or changed.
  for (const [id, act, value] of deeds) {
    await act((key) => t(key))
    // Polls because a write may arrive after the action has resolved. The id in the message tells
    // which item failed, and toEqual compares fonts and colours by content.
    await expect.poll(() => values.get(id), { message: id }).toEqual(value)
  }
})
