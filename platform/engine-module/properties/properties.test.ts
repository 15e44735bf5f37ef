/*
 * Exercises properties through the engine's public methods: reading, changing, undoing, saving and
 * loading them, converting colours, and refusing bad input. The first test asks the engine which
 * paths its blocks have, so a new property of these blocks is covered without being listed here.
 * For each of them, access supplies a matching pair of read and change, picked by the property's
 * type.
 */
import { expect, test } from 'vitest'
import { animationKinds, capabilities, findBlockType, rgba, transitionKinds } from '../schema'
import { loadScene, saveScene, startEngine, type TestEngine } from '../testing/startEngine'

/**
 * The page comes first because the test creates it separately and skips it with slice(1).
 */
const designTypes = ['page', 'graphic', 'text', 'caption', 'group', 'audio', 'track', 'cutout', 'exclusionArea']
/**
 * The test takes shapes, blurs and effects out of these lists as it uses them, so they serve for
 * one run only.
 */
const parts = {
  fill: ['color', 'gradient/linear', 'gradient/radial', 'gradient/conical', 'image', 'video'],
  shape: ['rect', 'ellipse', 'line', 'star', 'polygon', 'vector_path'],
  effect: ['pixelize', 'adjustments', 'recolor', 'lut_filter'],
  blur: ['uniform', 'linear', 'mirrored', 'radial'],
}

/**
 * Only the gradient case writes this one; solid colours need a value that depends on the present
 * one.
 */
const green = rgba(0, 0.5, 0.25)

/** Reads a property, and writes something that it was not. */
function access({ run }: TestEngine, block: number, path: string) {
  // The change must differ from the present value, or the test fails. Types without a case of
  // their own are handled as source sets.
  const type = run.getPropertyType(path)
  switch (type) {
    case 'Bool':
      return { read: () => run.getBool(block, path), change: () => run.setBool(block, path, !run.getBool(block, path)) }
    case 'Int':
      return { read: () => run.getInt(block, path), change: () => run.setInt(block, path, run.getInt(block, path) + 3) }
    case 'Float':
      // Works as long as no Float property already holds 0.7.
      return { read: () => run.getFloat(block, path), change: () => run.setFloat(block, path, 0.7) }
    case 'Double':
      return { read: () => run.getDouble(block, path), change: () => run.setDouble(block, path, 0.7) }
    case 'String':
      return { read: () => run.getString(block, path), change: () => run.setString(block, path, 'bundle://changed') }
    case 'Enum': {
      // The last option that is not the present one. An enum with a single option would have none,
      // which the exclamation mark hides from the compiler.
      const other = run.getEnumValues(path).findLast((name) => name !== run.getEnum(block, path))!
      return { read: () => run.getEnum(block, path), change: () => run.setEnum(block, path, other) }
    }
    // Green moves even when red and blue are already as written: from 0.25 it goes to 0.375. Only
    // 0.5 would stay where it is.
    case 'Color':
      return {
        read: () => run.getColor(block, path),
        // A block's colour is that of its fill, which may have been changed before.
        change: () => run.setColor(block, path, rgba(0, run.getColor(block, path).components.y / 2 + 0.25, 0.25)),
      }
    case 'GradientColorStops':
      return {
        read: () => run.getGradientColorStops(block, path),
        change: () => run.setGradientColorStops(block, path, [{ color: green, stop: 0.5 }]),
      }
    default:
      return {
        read: () => run.getSourceSet(block, path),
        change: () => run.setSourceSet(block, path, [{ uri: 'bundle://a', width: 2, height: 3 }]),
      }
  }
}

test('every property of every type is read, written, undone, saved and loaded', async () => {
  const engine = await startEngine()
  const second = await startEngine()
  const { run } = engine
  run.appendChild(run.createScene('Free'), run.create('page'))
  const [page] = run.getPages() as [number]
  const blocks = designTypes.slice(1).map((type) => run.create(type))
  for (const block of blocks) run.appendChild(page, block)
  // Six graphics, one for each fill, so that every fill, shape, blur and effect occurs once
  // without trying all combinations.
  for (const fill of parts.fill) {
    // Takes one shape off the front, so this loop runs once for each fill: the colour fill gets
    // the rectangle, the linear gradient the ellipse.
    for (const shape of parts.shape.splice(0, 1)) {
      const host = run.create('graphic')
      run.appendChild(page, host)
      run.setFill(host, run.createFill(fill))
      run.setShape(host, run.createShape(shape))
      // Blurs and effects are taken from the end, four of each, so the last two graphics have
      // neither.
      const blur = parts.blur.pop()
      if (blur) run.setBlur(host, run.createBlur(blur))
      const effect = parts.effect.pop()
      if (effect) run.appendEffect(host, run.createEffect(effect))
      run.setInAnimation(host, run.createAnimation('grow'))
    }
  }
  // Closes the setup as a step of its own; the undo below then takes back the changes and not the
  // blocks.
  run.addUndoStep()

  // The scene, fills, shapes and other attached blocks are meant to be found here too, each with
  // its own paths.
  const properties = run.findAll().flatMap((block) =>
    run
      .findAllProperties(block)
      .filter((path) => !path.startsWith('camera/') && !path.startsWith('scene/'))
      .map((path) => ({ name: `${run.getType(block)} ${path}`, block, path, ...access(engine, block, path) })),
  )
  // Without a lower bound, a search that finds nothing would let the loops below pass.
  expect(properties.length).toBeGreaterThan(250)
  // The block's id is part of the key because several blocks share a type and a path.
  const values = () => Object.fromEntries(properties.map(({ name, block, read }) => [`${name} ${block}`, read()]))
  const first = values()
  for (const { name, read, change } of properties) {
    // Read anew rather than taken from first: changing a fill's colour also changes what its
    // graphic shows, and the other way round.
    const before = read()
    change()
    expect(read(), name).not.toEqual(before)
  }
  // All changes form one step, so a single undo must bring back every first value, and a single
  // redo every changed one.
  run.addUndoStep()
  const changed = values()
  run.undo()
  expect(values()).toEqual(first)
  run.redo()
  expect(values()).toEqual(changed)

  // Blocks are looked up in the second engine by the ids of the first, so this also demands that
  // saving and loading keep ids.
  await loadScene(second, await saveScene(engine))
  for (const { name, block, path } of properties)
    expect(access(second, block, path).read(), name).toEqual(changed[`${name} ${block}`])
})

test('every type that the tables name exists', () => {
  // The bare names "animation" and "transition" are left out; each other name must belong to a
  // block type. Comparing lists rather than counts shows the missing names when it fails.
  const named = [
    ...Object.values(capabilities).flat(),
    ...animationKinds.map((kind) => `animation/${kind}`),
    ...transitionKinds.map((kind) => `transition/${kind}`),
  ].filter((name) => name !== 'animation' && name !== 'transition')
  expect(named.filter((name) => !findBlockType(name))).toEqual([])
})

test('colours keep their inks and are seen as red, green and blue', async () => {
  const { run } = await startEngine()
  const graphic = run.create('graphic')
  // From 0 to 1 into whole steps up to 255: 0.5 gives 127.5, which rounds to 128.
  const channels = () => Object.values(run.getStrokeColorRGBA(graphic)).map((channel) => Math.round(channel * 255))
  const orange = rgba(1, 0.5, 0.2, 0.6)
  const inks = run.convertColorToColorSpace(orange, 'CMYK')
  run.setStrokeColor(graphic, inks)
  // The stored colour must still be the CMYK one, while the getter for four numbers shows the
  // orange it came from, with its opacity of 0.6 as 153.
  expect(run.getStrokeColor(graphic)).toEqual(inks)
  expect(channels()).toEqual([255, 128, 51, 153])

  run.setSpotColorCMYK('Brand', 0, 1, 1, 0)
  run.setColorSpot(graphic, 'stroke/color', 'Brand', 0.5)
  expect([run.getColorSpotName(graphic, 'stroke/color'), run.getColorSpotTint(graphic, 'stroke/color')]).toEqual([
    'Brand',
    0.5,
  ])
  // Half the tint halves magenta and yellow, leaving green and blue at 0.5, hence 128 each.
  expect(channels()).toEqual([255, 128, 128, 255])
  run.removeSpotColor('Brand')
  // A block may still name a spot colour that has been removed; it is then shown in a substitute
  // colour instead of failing.
  expect(channels()).toEqual([255, 128, 255, 255])
})

test('wrong paths, kinds and values are refused with a sentence', async () => {
  const { run } = await startEngine()
  const graphic = run.create('graphic')
  const text = run.create('text')
  // Each call is wrapped in a function so that it throws inside expect. A string given to toThrow
  // need only be part of the message, which is why some sentences here are cut short.
  const refusals: readonly (readonly [() => unknown, string])[] = [
    [() => run.getName(999), 'There is no block 999: it may have been destroyed.'],
    [() => run.create('sphere'), 'There is no block type "sphere".'],
    [() => run.getFloat(graphic, 'no/such'), 'There is no property "no/such".'],
    [() => run.getFloat(graphic, 'text/fontSize'), 'A block of type graphic has no property "text/fontSize".'],
    [() => run.getInt(graphic, 'opacity'), 'The property "opacity" is of type Float, not Int.'],
    [() => run.setOpacity(graphic, Number.NaN), 'The value of "opacity" must be a finite number.'],
    // Such numbers could be saved, but no scene with them could be opened again.
    [() => run.setRotation(graphic, 1e39), 'The value of "rotation" must be a finite number.'],
    [() => run.setStrokeColor(graphic, rgba(1, Number.NaN, 0)), 'Every part of a colour must be a finite number.'],
    [() => run.setVariableNumber('a', Number.POSITIVE_INFINITY), 'The value of "variables" must be whole'],
    [() => run.setFill(graphic, run.createShape('rect')), 'A block of type shape/rect is no fill.'],
    [() => run.setStrokeWidth(run.create('audio'), 2), 'A block of type audio does not support this (Stroke).'],
    [() => run.getMetadata(graphic, 'none'), 'This block has no metadata "none".'],
    [() => run.getTextColors(graphic, -1, -1), 'This block is no text.'],
    [() => run.appendChild(graphic, graphic), 'A block cannot be put into itself.'],
    [() => run.getSettingBool('no/such'), 'There is no setting "no/such".'],
  ]
  for (const [call, message] of refusals) expect(call).toThrow(message)

  run.setVariableNumber('angle', 0.5)
  run.setVariableBinding(text, 'rotation', 'angle')
  // Binding alone already hands the variable's value to the property, and later changes of the
  // variable follow.
  expect(run.getRotation(text)).toBe(0.5)
  run.setVariableNumber('angle', 0.25)
  expect(run.getRotation(text)).toBe(0.25)
  expect(() => run.setRotation(text, 1)).toThrow('"rotation" of this block shows a variable')
  // The text would reach the bound rotation, which takes numbers only. The refusal must also leave
  // the variable itself at 0.25, as the next line checks.
  expect(() => run.setVariableString('angle', 'steep')).toThrow('The value of "rotation" must be a finite number.')
  expect(run.getVariableNumber('angle')).toBe(0.25)
  const fill = run.createFill('color')
  // A number cannot feed a colour, so the binding itself is refused.
  expect(() => run.setVariableBinding(fill, 'fill/color/value', 'angle')).toThrow('must be a colour')
})
