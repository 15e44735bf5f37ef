/*
 * Takes one schema-based panel through its whole life in a real editor: a failed load, a retry,
 * filling in, closing and reopening, and a request at the end. The schema mixes usable properties
 * with faulty ones, so the final request shows both the values that get through and the entries
 * that are dropped. The steps build on one another and can't be reordered.
 */
import { sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { GenerationProvider, InputSchema } from '../contract'
import { initializeProviders } from '../initialise'

const panelId = 'zv.zelvan.ai.image-generation'

/**
 * Neither side has a default, so a width that nobody touches is sent as 0.
 */
const size: InputSchema = { title: 'Custom', properties: { width: { type: 'integer' }, height: { type: 'integer' } } }

/** Every kind of property, then every kind of fault. */
const properties: Record<string, unknown> = {
  prompt: { type: 'string', 'x-zelvan-builder': { component: 'TextArea' } },
  file_name: { type: 'string' },
  look: { type: 'string', enum: ['3d_render', 'oil'], 'x-zelvan-enum-labels': { oil: 'Oil paint' } },
  format: {
    anyOf: [{ type: 'string', enum: ['square', 'wide'] }, size, { title: 'Grain', type: 'string', enum: ['fine'] }],
  },
  steps: { type: 'integer', minimum: 1, maximum: 10 },
  seed: { type: 'number', maximum: 100 },
  sound: { type: 'boolean', default: true },
  camera: { type: 'object', properties: { lens: { type: 'string', default: '50 mm' }, body: { type: 'object' } } },
  custom: undefined,
  faulty: { type: 'object' },
  thrown: { type: 'string' },
  nothing: null,
  empty: { type: 'string', enum: [] },
  none: { anyOf: [{ type: 'null' }, 5] },
  several: { type: ['string', 'null'] },
  list: { type: 'array' },
  toString: { type: 'integer', default: 'seven' },
}

test('a panel shows what its schema allows, keeps what was typed, and asks with it', async () => {
  const { trelvo } = await sharedEditor()
  vi.spyOn(console, 'error').mockImplementation(() => {})
  // The provider returns its error instead of throwing it, and the panel still has to show the
  // message.
  const asked = vi.fn<GenerationProvider['output']['generate']>(async () => new Error('Not today'))
  // The first read fails with a plain string and later ones succeed, which makes the retry
  // necessary and lets it work.
  const document = vi
    .fn()
    .mockRejectedValueOnce('The line is down')
    .mockResolvedValue({ Input: { properties, required: ['prompt'] } })
  // The default of `file_name` is a function of the locale and gives `name-en` in this English
  // editor.
  const provider: GenerationProvider = {
    id: 'painter/one',
    kind: 'image',
    configuration: { properties: { file_name: { default: ({ locale }: { locale: string }) => `name-${locale}` } } },
    input: {
      panel: {
        type: 'schema',
        document,
        inputReference: '#/Input',
        renderCustomProperty: {
          // The schema entry of `custom` is undefined, so its value `[1]` can come only from this
          // renderer.
          custom: () => () => ({ id: 'custom', type: 'array', value: [1] }),
          // A renderer that throws costs only its own property; the rest of the panel must still
          // appear.
          thrown() {
            throw new Error('A fault of the provider')
          },
        },
        getBlockInput: () => ({ image: { width: 10, height: 10 } }),
      },
    },
    output: { generate: asked, history: false },
  }
  const { panel } = await initializeProviders('image', [provider], { trelvo }, { debug: false })
  trelvo.ui.registerPanel(panelId, panel.builderRenderFunction)
  trelvo.ui.openPanel(panelId)

  await expect.element(page.getByText('The line is down')).toBeVisible()
  await page.getByRole('button', { name: 'Retry' }).click()
  const generate = page.getByRole('button', { name: 'Generate', exact: true })
  // `prompt` is required and still empty, so nothing can be generated yet.
  await expect.element(generate).toBeDisabled()

  await page.getByLabelText('Prompt').fill('A quiet harbour')
  await page.getByRole('button', { name: '3D Render' }).click()
  await page.getByRole('option', { name: 'Oil paint' }).click()
  await page.getByRole('button', { name: 'Square' }).click()
  // The branches of `anyOf` become one flat list: the values of each enum, and the object under
  // its title. `Grain`, the title of an enum, isn't offered.
  await expect
    .poll(() =>
      page
        .getByRole('option')
        .elements()
        .map((option) => option.textContent),
    )
    .toEqual(['Square', 'Wide', 'Custom', 'Fine'])
  await page.getByRole('option', { name: 'Custom' }).click()
  // Left without a confirmation.
  await page.getByLabelText('Height').click()
  // Selects the old value and types over it, without Enter or leaving the field.
  await userEvent.keyboard('{Control>}a{/Control}768')
  trelvo.ui.closePanel(panelId)
  // Waits until the old panel is gone; otherwise the height could be read from the field that was
  // just typed into.
  await expect.element(generate).not.toBeInTheDocument()
  trelvo.ui.openPanel(panelId)
  await expect.element(page.getByLabelText('Height')).toHaveValue('768')

  await generate.click()
  await vi.waitFor(() => expect(asked).toHaveBeenCalled())
  // Without a default, `steps` is sent at its minimum 1 and `seed`, which has only a maximum, at
  // 100. The default `seven` is no integer, so `toString` becomes 0. The nested `body` and the
  // faulty entries must not carry a value; `toEqual` would let a key with undefined pass.
  expect(asked.mock.calls[0]?.[0]).toEqual({
    prompt: 'A quiet harbour',
    file_name: 'name-en',
    look: 'oil',
    format: { width: 0, height: 768 },
    steps: 1,
    seed: 100,
    sound: true,
    camera: { lens: '50 mm' },
    custom: [1],
    toString: 0,
  })
  await expect.element(page.getByText('Not today')).toBeVisible()
})
