/*
 * Runs the gateway providers of text, image, video and audio against a real engine, with the
 * editor's interface and the gateway's answers imitated. A test opens an editor with `openEditor`,
 * sets the answers with `answerWith`, makes a provider, and then drives its panel or its
 * `generate`. `answerWith` must come before the provider, which asks for its model's schema
 * without being told to. The recorded requests show what was sent and how often. Label cutting,
 * merged quick actions and a refused configuration are tested without the network.
 */
import type {
  ChainOptions,
  CustomPropertyContext,
  GenerationProvider,
  SchemaPanel,
  SchemaProperty,
} from 'ai-plugins/core'
import { TrelvoEngine } from 'editor-kit'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { afterAll, beforeAll, expect, onTestFinished, test, vi } from 'vitest'
import { createGatewayProvider, type GatewayProviderOptions, mergeSupportedQuickActions } from '.'
import audio from './audio'
import image from './image'
import { truncateText } from './provider/truncateText'
import text from './text'
import video from './video'

/**
 * One engine serves the whole file, so blocks, buffers and selections that a test makes are still
 * there for the tests after it.
 */
let engine: TrelvoEngine
beforeAll(async () => {
  engine = await TrelvoEngine.init()
})
afterAll(() => engine.dispose())

/**
 * With this base, requests go to addresses such as `gateway:/v1/uploads`, which `answerWith`
 * recognizes by their beginning.
 */
const options: GatewayProviderOptions = { gatewayUrl: 'gateway:' }

/** An editor without an interface: its engine is real, and what parts of the interface share is a map. */
function openEditor() {
  // Returned along with the editor, so that a test can build a render context on the same shared
  // values that the provider reads and writes.
  const state = new Map<string, unknown>()
  const ui = {
    addIconSet: vi.fn(),
    registerPanel: vi.fn(),
    openPanel: vi.fn(),
    experimental: {
      getGlobalStateValue: (key: string, byDefault?: unknown) => state.get(key) ?? byDefault,
      setGlobalStateValue: (key: string, value: unknown) => state.set(key, value),
      hasGlobalStateValue: (key: string) => state.has(key),
    },
  }
  const actions = { run: async () => 'a token' }
  // There are no translations to begin with, and what is set is only recorded.
  const i18n = { getTranslations: () => ({}), setTranslations: vi.fn(), getLocale: () => 'en' }
  return { trelvo: { engine, ui, actions, i18n } as unknown as EditorObject, state }
}

/** Answers every request to the gateway by its path. */
function answerWith(answers: Readonly<Record<string, () => unknown>>) {
  // Filled while the test runs: the array returned at once grows with each request, in the order
  // in which they arrive.
  const asked: { readonly path: string; readonly body: unknown }[] = []
  // Taken before the stub replaces it; looked up later, the name would lead the stub back to
  // itself without end.
  const fetchElsewhere = fetch
  vi.stubGlobal('fetch', async (address: string, request: RequestInit = {}) => {
    // The path ends before a query: `gateway:/v1/models/schema?x=1` gives `v1/models/schema`.
    // Other addresses don't match, leave `path` undefined and go to the real fetch.
    const [, path] = /^gateway:\/(.*?)(?:\?|$)/.exec(address) ?? []
    if (path === undefined) return fetchElsewhere(address, request)
    asked.push({ path, body: typeof request.body === 'string' ? JSON.parse(request.body) : request.body })
    // The answer is made anew for each request, so a test can change it in between. A path without
    // an answer makes the request fail, after it has been recorded.
    const answer = answers[path]!()
    // A `Response` passes as it is, which allows error statuses. Strings are sent raw, as event
    // streams need, and everything else becomes JSON, so null arrives as the text `null`.
    return answer instanceof Response
      ? answer
      : new Response(typeof answer === 'string' ? answer : JSON.stringify(answer))
  })
  // Takes back all stubbed globals, also those that a test stubs itself after calling this.
  onTestFinished(() => void vi.unstubAllGlobals())
  return asked
}

/**
 * Only `properties` differ between most tests; without them the model takes nothing but a prompt.
 */
const schema = (capability: string, properties: object = { prompt: { type: 'string' } }) => ({
  name: 'A model',
  capability,
  input_schema: { type: 'object', properties },
})
const pictures = { prompt: { type: 'string' }, image_urls: { type: 'array', maxItems: 3 } }

/**
 * The first output has no type and comes before the wanted one, so a provider that simply took the
 * first would return `other`.
 */
const completed = (url: string, type: string) =>
  `event: generation.completed\ndata: ${JSON.stringify({ output: [{ url: 'other' }, { url, type }] })}\n\n`

const panelOf = (provider: GenerationProvider) => provider.input!.panel as SchemaPanel
const documentOf = (provider: GenerationProvider) => (panelOf(provider).document as () => Promise<object>)()
/**
 * Hands over a copy, so that fields set on the input by a provider don't show in the test's own
 * object.
 */
const generate = (provider: GenerationProvider, input: object) =>
  provider.output.generate({ ...input }, {} as ChainOptions)

test('a provider is there at once and learns from its model; after a failure the panel may ask again', async () => {
  const { trelvo } = openEditor()
  let reply: unknown = new Response('', { status: 503 })
  // The reference to `CustomSize` has no definition here; `buildGatewaySchemaDocument` must add
  // one because the schema mentions it.
  const sized = { format: { anyOf: [{ $ref: '#/components/schemas/CustomSize' }] }, ...pictures }
  const asked = answerWith({ 'v1/models/schema': () => reply })
  const onError = vi.fn()
  const supportedQuickActions = { 'zv.zelvan.remixPage': false } as const
  const provider = await image.GatewayProvider('a/b', { ...options, onError, supportedQuickActions })({ trelvo })
  const name = provider.name as () => string
  // Before the schema is there, the model's id serves as the name and no quick actions are
  // offered.
  expect([provider.id, name(), provider.input!.quickActions]).toEqual(['gateway/a/b', 'a/b', undefined])
  await expect(documentOf(provider)).rejects.toMatchObject({ status: 503 })
  expect(onError).toHaveBeenCalledOnce()

  // An answer that arrives but holds no schema must fail too, with a message of its own instead of
  // a status.
  reply = null
  await expect(documentOf(provider)).rejects.toThrow('what this model takes')
  reply = schema('image2image', sized)
  expect(await documentOf(provider)).toMatchObject({
    info: { title: 'Gateway - a/b' },
    components: { schemas: { GatewayInput: { properties: sized }, CustomSize: { type: 'object' } } },
  })
  expect(name()).toBe('A model')
  // The keys stand in the order in which `ImageUrl` returns them, the pictures before the prompt.
  expect(Object.keys(panelOf(provider).renderCustomProperty!)).toEqual(['image_urls', 'prompt'])
  // Quick actions appear only now that the schema is known, and the one that the host set to false
  // is missing.
  const offered = Object.keys(provider.input!.quickActions!.supported!)
  expect([offered.includes('zv.zelvan.editImage'), offered.includes('zv.zelvan.remixPage')]).toEqual([true, false])
  await documentOf(provider)
  // Four documents were asked for, but only three requests made: the two failures and the first
  // success. After a success the schema is kept.
  expect(asked).toHaveLength(3)
})

test('a model whose description names no fields is one nevertheless', async () => {
  answerWith({ 'v1/models/schema': () => ({ ...schema('text2image'), input_schema: { type: 'object' } }) })
  const onError = vi.fn()
  const provider = await image.GatewayProvider('a/b', { ...options, onError })({ trelvo: openEditor().trelvo })
  await documentOf(provider)
  expect(onError).not.toHaveBeenCalled()
})

// In the second row false and null both remove an action, and with none left the result is
// undefined. In the third, true keeps the kind's own `mapInput` for `a` and adds `c` as plain
// true.
test.each([
  [undefined, undefined, undefined],
  [{ a: true, b: true }, { a: false, b: null }, undefined],
  [{ a: { mapInput: Object } }, { a: true, c: true }, { a: { mapInput: Object }, c: true }],
] as const)('a host changes the quick actions of a kind: %#', (supported, changes, merged) => {
  expect(mergeSupportedQuickActions(supported && { supported }, changes)).toEqual(merged && { supported: merged })
})

test('quick actions come from the kind or from the schema, not from both', () => {
  const both = {
    kind: 'text',
    createStreamOutput: vi.fn(),
    quickActions: { supported: {} },
    resolveQuickActions: vi.fn(),
  } as const
  // The error must come from this call itself, before a provider is asked for with an editor.
  expect(() => createGatewayProvider('m', {}, both)).toThrow(
    "createGatewayProvider('m'): 'quickActions' and 'resolveQuickActions'",
  )
})

test('a text action sends its prompt as the one message, and its answer grows', async () => {
  const { trelvo } = openEditor()
  // Each event ends in a single line break with no blank line after it, and the next must still be
  // recognized as a new one.
  const delta = (data: string) => `event: generation.delta\ndata: ${JSON.stringify({ contentType: 'text', data })}\n`
  const asked = answerWith({
    'v1/models/schema': () => schema('text2text'),
    'v1/responses': () => `${delta('A ')}${delta('text')}event: generation.completed\ndata: {}\n`,
  })
  const provider = await text.GatewayProvider('m', options)({ trelvo })
  const { mapInput } = provider.input!.quickActions!.supported!['zv.zelvan.changeTone'] as {
    mapInput: (input: object) => object
  }
  const output = await generate(provider, mapInput({ prompt: 'Say it.', type: 'casual' }))
  // Generating has returned its output, yet only the schema has been asked for: the model's
  // request waits until somebody reads the stream.
  await vi.waitFor(() => expect(asked.map(({ path }) => path)).toEqual(['v1/models/schema']))
  const texts = []
  for await (const each of output as AsyncIterable<unknown>) texts.push(each)
  // Each item holds the whole text so far, not just the new piece: `A ` and then `A text`.
  expect(texts).toEqual([
    { kind: 'text', text: 'A ' },
    { kind: 'text', text: 'A text' },
  ])
  // An exact comparison, so neither the tone's `type` nor a separate `prompt` may reach the
  // gateway.
  expect(asked[1]!.body).toEqual({ model: 'm', messages: [{ role: 'user', content: 'Say it.' }] })
})

test('pictures that the gateway can’t reach are uploaded before a model is asked', async () => {
  const { trelvo } = openEditor()
  const asked = answerWith({
    'v1/models/schema': () => schema('image2video', pictures),
    'v1/uploads': () => ({ upload_url: 'gateway:/put', asset_url: 'uploaded' }),
    put: () => '',
    'page/leaf.png': () => 'a leaf',
    'v1/responses': () => completed('made', 'video_url'),
  })
  // Makes `gateway:/page/leaf.png` a file of the page's own origin, which `isOnlyHere` counts as
  // unreachable. Its content is then read through the stubbed fetch.
  vi.stubGlobal('location', { origin: 'gateway:/page' })
  const buffer = engine.editor.createBuffer()
  const png = Uint8Array.of(0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a)
  engine.editor.setBufferData(buffer, 0, png)
  const provider = await video.GatewayProvider('m', options)({ trelvo })
  const input = {
    prompt: '',
    image_urls: [buffer, 'gateway:/page/leaf.png', 'https://elsewhere/leaf.png'],
    first_frame_url: buffer,
    last_frame_url: 7,
  }
  expect(await generate(provider, input)).toEqual({ kind: 'video', url: 'made' })
  // The buffer and the page's own picture are replaced by uploaded addresses, while the foreign
  // https address stays. A frame is uploaded as well, and the number 7 passes unchanged because it
  // is no address.
  expect(asked.at(-1)!.body).toEqual({
    model: 'm',
    prompt: '',
    image_urls: ['uploaded', 'uploaded', 'https://elsewhere/leaf.png'],
    first_frame_url: 'uploaded',
    last_frame_url: 7,
  })
  // `find` takes the first upload, which must carry the buffer's bytes unaltered.
  expect(await (asked.find(({ path }) => path === 'put')!.body as Blob).arrayBuffer()).toEqual(png.buffer)
})

// Known ratios give fixed sizes, such as 21:9 at a height of 720 with a width of 1680. Unreadable
// values fall back to 1024 by 1024 for images, and to 1280 by 720 and 8 seconds for videos. The
// audio label is cut to 22 characters, `Good morning to everyo`, then back to the last blank, and
// gets its three dots.
test.each([
  [image, { format: '3:2', prompt: 'A boat' }, { image: { width: 1216, height: 832, label: 'A boat' } }],
  [image, { format: { width: 500, height: 300 } }, { image: { width: 500, height: 300 } }],
  [image, { format: 'wide' }, { image: { width: 1024, height: 1024 } }],
  [video, { aspect_ratio: '21:9', duration: '10S' }, { video: { width: 1680, height: 720, duration: 10 } }],
  [video, { aspect_ratio: {}, duration: 'abc' }, { video: { width: 1280, height: 720, duration: 8 } }],
  [audio, { text: 'Good morning to everyone in this town' }, { audio: { label: 'Good morning to...' } }],
])('what a result will be is known before: %#', async ({ GatewayProvider }, input, expected) => {
  const { trelvo } = openEditor()
  answerWith({ 'v1/models/schema': () => schema('any') })
  const provider = await GatewayProvider('m', options)({ trelvo })
  // `toEqual` treats an undefined field as absent, so rows without a prompt need not mention a
  // label.
  expect(await panelOf(provider).getBlockInput(input)).toEqual(expected)
})

test('a prompt carries pictures: the oldest make room, and the selected block offers its own', async () => {
  const { trelvo, state } = openEditor()
  answerWith({ 'v1/models/schema': () => schema('image2image', pictures) })
  const { block, scene } = engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  const graphic = block.create('graphic')
  block.setShape(graphic, block.createShape('rect'))
  const fill = block.createFill('image')
  block.setString(fill, 'fill/image/imageFileURI', 'https://test/selected.png')
  block.setFill(graphic, fill)
  block.appendChild(page, graphic)
  // The selection is what makes the fill's picture a suggestion; its https address is shown as it
  // is, without a lookup.
  block.setSelected(graphic, true)

  const provider = await image.GatewayProvider('m', options)({ trelvo })
  // The panel's controls depend on the schema, so it has to be loaded before they are drawn.
  await documentOf(provider)
  const properties = Object.entries(pictures).map(([id, schema]): SchemaProperty => ({ id, schema }))
  const PromptInput = vi.fn()
  const context = {
    builder: { PromptInput },
    engine,
    properties,
    kind: 'image',
    config: { provider },
    payload: {},
    experimental: {
      // `value` is fixed when this is called. Code that needs the present value has to call it
      // again, as `ImageUrl` does.
      global: (key: string, byDefault: unknown) => ({
        value: state.get(key) ?? byDefault,
        setValue: (value: unknown) => state.set(key, value),
      }),
    },
  } as unknown as CustomPropertyContext
  // Draws both controls as a panel would. The items come from the latest call of `PromptInput`, so
  // each change needs another `draw` before it shows.
  const draw = () => {
    const [prompt, images] = [properties[0]!, properties[1]!]
    panelOf(provider).renderCustomProperty!.prompt!(context, prompt)
    const read = panelOf(provider).renderCustomProperty!.image_urls!(context, images) as () => { value: unknown }
    return { items: PromptInput.mock.lastCall![1].attachments.items, attached: read().value }
  }
  const [suggestion] = draw().items
  expect(suggestion).toMatchObject({ id: 'https://test/selected.png', isSuggested: true })
  // Clicked twice on purpose: the same address must not be attached a second time. Afterwards the
  // picture is no longer suggested but highlighted, as its block is still selected.
  suggestion.onClick()
  suggestion.onClick()
  expect(draw()).toMatchObject({ attached: ['https://test/selected.png'], items: [{ isHighlighted: true }] })

  PromptInput.mock.lastCall![1].attachments.onAdd()
  const { payload } = vi.mocked(trelvo.ui.openPanel).mock.lastCall![1] as {
    payload: { onSelect: (asset: object) => void }
  }
  // There is room for three. With the selected picture already attached, `a` and `b` fill the
  // list, and `c` pushes that oldest one out.
  for (const uri of ['a', 'b', 'c']) payload.onSelect({ meta: { uri } })
  expect(draw().attached).toEqual(['a', 'b', 'c'])
  // Removing `b` leaves two of three places taken, so the picture of the selected block is
  // suggested again.
  draw().items[1].onRemove()
  expect(draw().items.map(({ id }: { id: string }) => id)).toEqual(['a', 'c', 'https://test/selected.png'])
})

// With a limit of 20, 17 characters remain beside the dots. The second text has no blank to cut
// at, the third ends after its first sentence and keeps that full stop, and the fourth has 38
// characters, fewer than its minimum of 40.
test.each([
  ['Short enough', {}, 'Short enough'],
  ['Unbreakablewordthatgoesonandon', {}, 'Unbreakablewordth...'],
  ['One. Two is a longer sentence.', { preserveSentences: true }, 'One....'],
  ['Up to a minimum length all of it stays', { minLength: 40 }, 'Up to a minimum length all of it stays'],
])('labels are cut at a word: %s', (label, options, expected) => {
  expect(truncateText(label, 20, options)).toBe(expected)
})
