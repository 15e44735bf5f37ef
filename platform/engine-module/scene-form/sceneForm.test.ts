/*
 * Follows scenes into their text and back, with a running engine and with bare block stores. Most
 * tests build a small scene through `run`, save it, and take the text apart with `contentOf`;
 * where a damaged or altered text is wanted, `frame` packs the changed content again. Equal texts
 * serve as proof of equal scenes, so many checks compare whole strings instead of single blocks.
 * Each test makes its own engine or stores, so nothing carries over from one to the next.
 */
import { expect, test } from 'vitest'
import { noBlock } from '../schema'
import { exportPicture, later, loadScene, saveScene, startEngine } from '../testing/startEngine'
import { appendChild, attach, Blocks, findBlockType, makeScene, readText, rgba, sceneToText } from '.'

/**
 * The head is put before Base64 that was made separately. That fits because its four characters
 * fill exactly three bytes, which the reader drops after decoding everything in one piece.
 */
const frame = (content: unknown) => `OZM1${Buffer.from(JSON.stringify(content)).toString('base64')}`
/**
 * Works for uncompressed texts alone: after `OZM2` the bytes are deflated and `JSON.parse` would
 * fail on them.
 */
const contentOf = (text: string) => JSON.parse(Buffer.from(text.slice(4), 'base64').toString())

test('a text that is no scene is refused with a sentence and leaves the open scene as it was', async () => {
  const engine = await startEngine()
  const { run } = engine
  // Arguments are evaluated from left to right, so the scene is there before its page is created.
  run.appendChild(run.createScene('Free'), run.create('page'))
  // Serves twice: as the intact material for the damaged texts, and as the measure at the end of
  // whether the open scene was touched.
  const before = await saveScene(engine)
  const content = contentOf(before)
  // The name occurs at two levels: the outer `designElements` is the whole part about blocks, the
  // inner one the plain list of them beside `hierarchies` and `parents`.
  const { designElements: elements, hierarchies, parents } = content.designElements
  // The `scene` part stays intact here, so a refusal can only come from the blocks.
  const withElements = (changed: object) =>
    frame({ ...content, designElements: { ...content.designElements, ...changed } })
  // `with` answers a changed copy of the list, so every damaged text differs from the intact one
  // in a single element.
  const withElement = (index: number, changed: object) =>
    withElements({ designElements: elements.with(index, { ...elements[index], ...changed }) })
  /** Such a scene could be opened, but never saved again. */
  const withNested = (levels: number) =>
    withElements({
      designElements: Array.from({ length: levels }, (_, entity) => ({ entity, type: entity ? 'group' : 'scene' })),
      hierarchies: [{ root: 0, children: Array.from({ length: levels - 1 }, (_, at) => [at, [at + 1]]).reverse() }],
      parents: [],
    })
  // Each key is a text to load and each value the sentence expected for it. Cutting off 40
  // characters leaves whole groups of four, so the Base64 still decodes and it is the JSON that
  // breaks off. `withNested(600)` makes one scene and 599 groups, each inside the one before, with
  // the pairs running from `[598, [599]]` down to `[0, [1]]`.
  const refusals: Readonly<Record<string, string>> = {
    'no scene at all': 'This is no scene: the text does not begin like one.',
    'OZM1!!!': 'The scene cannot be read: its text is damaged.',
    [before.slice(0, -40)]: 'The scene cannot be read: its text is damaged.',
    [frame({})]: 'The scene cannot be read: its blocks do not fit together.',
    [withElement(0, { type: 'sphere' })]: 'The scene holds a block of the unknown type "sphere".',
    // A page that contains itself.
    [withElements({
      hierarchies: [
        {
          root: 0,
          children: [
            [0, [1]],
            [1, [1]],
          ],
        },
      ],
    })]: 'The scene cannot be read: its blocks do not fit together.',
    [withElements({ designElements: elements.slice(1), hierarchies, parents })]:
      'The scene cannot be read: its blocks do not fit together.',
    [withNested(600)]: 'The scene cannot be read: more than 500 of its blocks lie in one another.',
    [withElement(0, { properties: { 'scene/dpi': 'many' } })]: 'The value of "scene/dpi" must be a finite number.',
    [withElement(0, { metadata: null })]: 'The value of "metadata" must be whole, with every part of the right kind.',
    [withElement(1, { attached: { fill: '' } })]: 'The scene cannot be read: its blocks do not fit together.',
    [withElement(1, { attached: { shape: 2 } })]: 'The scene cannot be read: its blocks do not fit together.',
    [withElement(2, { properties: { 'fill/color/value': [1, null] } })]:
      'Every part of a colour must be a finite number.',
    [frame({ ...content, scene: { ...content.scene, spotColors: { Brand: null } } })]:
      'The value of "spotColors" must be whole, with every part of the right kind.',
    [frame({ ...content, scene: { version: 2 } })]: 'The scene was saved by a newer version of the editor.',
  }
  // All of them are tried one after another on the same engine, so anything that a refused text
  // left behind would show in the last comparison.
  for (const [text, message] of Object.entries(refusals)) await expect(loadScene(engine, text)).rejects.toThrow(message)
  // This text is sound in itself, but its first root is a page. It gets through reading and is
  // refused only by the check for a scene.
  const blocksOnly = await later<string>((done) => engine.native.saveBlocksToString(run.getPages(), done, []))
  await expect(loadScene(engine, blocksOnly)).rejects.toThrow('The text holds blocks, but no scene.')
  expect(await saveScene(engine)).toBe(before)
})

test('scenes are written and edited without an engine, and open in one', async () => {
  const blocks = new Blocks()
  const create = (type: string) => blocks.create(findBlockType(type)!)
  const [scene, page, headline, ground] = [create('scene'), create('page'), create('text'), create('fill/color')]
  appendChild(blocks, scene, page)
  appendChild(blocks, page, headline)
  // A fill is attached under a name and isn't one of the page's children.
  attach(blocks, page, 'fill', ground)
  blocks.write(ground, 'fill/color/value', rgba(1, 0, 0))
  // Letters beyond ASCII keep the decoder from taking its short way: these 7 characters become 11
  // bytes, two each for "ö" and "ß" and three for "✓".
  blocks.write(headline, 'text/text', 'Größe ✓')

  const edited = new Blocks()
  // The second store knows the scene from its text alone, here an uncompressed one.
  const again = makeScene(edited, readText(sceneToText(blocks, scene)))
  for (const block of edited.all())
    if (block.type.name === 'text') edited.write(block, 'name', block.values['text/text'].toUpperCase())

  const engine = await startEngine()
  // With `best` the text begins with `OZM2`, so this load also covers deflating and inflating.
  await loadScene(engine, sceneToText(edited, again, { compression: 'best' }))
  // The id comes from the first store, so it has to survive two texts and two loads. Upper case
  // turns "ß" into "SS", which makes the name one character longer than the text.
  expect(engine.run.getName(headline.id)).toBe('GRÖSSE ✓')
  expect(engine.run.getColorRGBA(engine.run.getFill(page.id), 'fill/solid/color')).toEqual({ r: 1, g: 0, b: 0, a: 1 })
  // The export holds raw pixels of four bytes each, and the first one is opaque red.
  expect((await exportPicture(engine.native, page.id, 'application/octet-stream')).slice(0, 4)).toEqual(
    Uint8Array.of(255, 0, 0, 255),
  )
})

test('a scene neither tells the folder of whoever saved it nor moves others there', async () => {
  const engine = await startEngine()
  const { native, run } = engine
  run.createScene('Free')
  run.setSettingString('basePath', 'file:///home/ada/')
  run.setSettingBool('mouse/enableZoom', false)
  const { scene, ...others } = contentOf(await saveScene(engine))
  // Two settings were changed but one is saved: the folder is left out, and so are settings that
  // nobody touched.
  expect(scene.settings).toEqual({ 'mouse/enableZoom': false })

  // Set to the opposite of what was saved, so that `false` after loading can only come from the
  // text.
  run.setSettingBool('mouse/enableZoom', true)
  const former = frame({
    ...others,
    scene: { ...scene, settings: { ...scene.settings, basePath: 'file:///home/bob/' } },
  })
  await later<number>((done) => native.loadSceneFromString(former, done, true, false))
  // The zoom setting follows the text while the folder stays: settings are taken over, with the
  // folder as the exception.
  expect([run.getSettingString('basePath'), run.getSettingBool('mouse/enableZoom')]).toEqual([
    'file:///home/ada/',
    false,
  ])
})

test('copies of saved blocks get ids and UUIDs of their own; equal pages give equal texts but for those', async () => {
  const { native, run } = await startEngine()
  const scene = run.createScene('Free')
  const page = run.create('page')
  run.appendChild(scene, page)
  run.appendChild(page, run.create('graphic'))
  const save = (block: number) => later<string>((done) => native.saveBlocksToString([block], done, []))
  const text = await save(page)
  const [copy] = (await later((done) => native.loadBlocksFromString(text, done))) as unknown as [number]
  expect(copy).not.toBe(page)
  expect(run.hasParent(copy)).toBe(false)
  expect(run.getUUID(copy)).not.toBe(run.getUUID(page))
  // `parents` holds the ids that the blocks had when they were saved, which must differ between
  // page and copy. So it is taken out of the comparison and only its length is checked.
  const { parents, ...content } = contentOf(text).designElements
  const { parents: others, ...same } = contentOf(await save(copy)).designElements
  expect(same).toEqual(content)
  expect(others).toHaveLength(parents.length)
})

test('what was saved before is written anew once it has changed', async () => {
  const engine = await startEngine()
  const { run } = engine
  const page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  const [block, source] = [run.create('graphic'), run.create('graphic')]
  const effect = run.createEffect('glow')
  for (const child of [block, source]) run.appendChild(page, child)
  run.appendEffect(block, effect)
  // The first save comes before any change, so a piece of text kept from it would be out of date
  // afterwards.
  await saveScene(engine)
  // The order matters: the source has to be set before destroying it can affect the effect that
  // refers to it. 0.25 is exact in 32 bits, so no rounding blurs the comparison.
  const changes = [
    () => run.setFloat(effect, 'effect/glow/amount', 0.25),
    () => run.setEffectSource(effect, source),
    () => run.bringToFront(block),
    () => run.undo(),
    () => run.destroy(source),
  ]
  for (const change of changes) {
    run.addUndoStep()
    change()
    const text = await saveScene(engine)
    // These have nothing to go by but the text.
    const fresh = new Blocks()
    expect(sceneToText(fresh, makeScene(fresh, readText(text)))).toBe(text)
    // An outdated text would also read and write back to itself, so the values are compared with
    // those of the engine as well.
    expect(fresh.get(effect)!.values['effect/glow/amount']).toBe(run.getFloat(effect, 'effect/glow/amount'))
    expect(fresh.get(effect)!.values.effectSource).toBe(run.getEffectSource(effect) ?? noBlock)
  }
})
