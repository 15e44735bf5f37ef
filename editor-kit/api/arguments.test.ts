/*
 * Checks that the API classes turn down bad arguments themselves, before the native engine is
 * called. Each class is built over one proxy whose operations throw as soon as they are called. A
 * table pairs a faulty call with a piece of the message it must fail with, and a single test body
 * runs each pair. A check that is missing shows up as the proxy's own error, which doesn't contain
 * the expected text.
 */
import type { NativeEngine } from 'editor-kit/module'
import { expect, test } from 'vitest'
import { AssetAPI, BlockAPI, EditorAPI, SceneAPI, VariableAPI } from '.'

/** Whoever asks it anything has let a wrong argument through. */
const untouched = new Proxy({} as NativeEngine, {
  // Reading a property gives back a function, whatever the name, and the error comes when that
  // function is called. A method may therefore look an operation up without failing the test.
  get: (_, operation) => () => {
    throw new Error(`reached the engine: ${String(operation)}`)
  },
})

/**
 * The five objects are made while the module loads, so a constructor that called an engine
 * operation would break the whole file and not just one row.
 */
const block = new BlockAPI(untouched)
const scene = new SceneAPI(untouched)
const editor = new EditorAPI(untouched)
const variable = new VariableAPI(untouched)
const asset = new AssetAPI(untouched)

/** Stands for an argument that the types wouldn't let through. */
const wrong = (value: unknown) => value as never

/**
 * The order, quotes and commas count here, because the text is matched as one piece of the
 * message.
 */
const cutouts = '"Difference", "Intersection", "Union", "XOR"'

// The second member is a substring of the message, not the whole of it. Rows that stop after the
// argument's name leave the wording of the reason open, while the rows for 1.5 and -1 tell a
// fraction apart from a whole number out of range.
test.each<[() => unknown, string]>([
  [() => block.setOpacity(1.5, 1), "Error in argument 'id': expected a whole block id, but got 1.5"],
  [() => block.getParent(-1), "Error in argument 'id': expected a block id between 0 and 4294967295, but got -1"],
  [() => block.group([]), "Error in argument 'ids': Expected a nonempty array but received an empty one"],
  [() => block.insertEffect(1, 2, 0.5), "Error in argument 'index': "],
  [() => block.setTransformParent(1, -1), "Error in argument 'parent': "],
  [() => block.setMetadata(1, 'key', wrong(5)), "Error in argument 'value': Expected a string"],
  [() => block.setSize(1, 2, 3, wrong({ mode: 'Auto' })), "Error in argument 'options': At path: mode -- "],
  [() => block.getTextLineHeight(1, wrong(undefined)), "Error in argument 'paragraphIndex': "],
  [() => block.setMatte(1, null, wrong('Red')), `Error in argument 'mode': expected one of "Alpha", `],
  [
    () => block.createCutoutFromOperation([1], wrong('Add')),
    `Error in argument 'op': expected one of ${cutouts}, but got "Add"`,
  ],
  [
    () => block.setKeyframes(1, 'fill', [{ time: 0, value: { type: 'Color', value: wrong({ r: 1 }) } }]),
    "Error in argument 'value': ",
  ],
  [() => block.setStrokeColor(1, wrong({})), 'Unknown color space!'],
  [() => block.applyDropShadow(1, wrong({ spread: 1 })), "Error in argument 'options': At path: spread"],
  [() => block.addImage('a.png', wrong({ size: { width: 1 } })), "Error in argument 'options': At path: size"],
  [() => block.generateThumbnailAtTimeOffset(513, 0), "Error in argument 'height': "],
  [() => block.exportAudio(1, wrong({ mimeType: 'audio/wave' })), 'At path: mimeType -- expected "audio/wav" or'],
  [
    () => block.export(1, { pngCompressionLevel: 10 }),
    "Invalid arguments.\nIf your're using the deprecated signature:\ntrelvo.engine.block.export(handle, mimeType, options)\nError in argument 'mimeType': ",
  ],
  [() => block.forceLoadResources([1], wrong({ signal: 1 })), "Error in argument 'options': At path: signal"],
  [() => block.export(1, { abortSignal: AbortSignal.abort() }), 'AbortSignal received'],
  [() => scene.create(wrong('Grid')), `Error in argument 'sceneLayout': expected one of "Free", `],
  [() => scene.create('Free', { page: { size: 5, color: wrong({ r: 1 }) } }), "Error in argument 'value': "],
  [
    () => scene.zoomToBlock(1, wrong('fit')),
    "\nIf you're using the new signature:\ntrelvo.engine.scene.zoomToBlock(id, ",
  ],
  [() => scene.setCMYKProfileFromData(wrong([1])), 'Expected `data` to be a Uint8Array.'],
  [() => scene.setLayout(wrong('Grid')), "Error in argument 'layout': "],
  [() => editor.setSettingInt('grid/spacingX', 2.5), "Error in argument 'value': "],
  [() => editor.setMovementConstraint(wrong({ block: 1 })), "Error in argument 'rules': "],
  [() => variable.findAllOfType(wrong('Boolean')), "Error in argument 'type': "],
  [() => variable.setColor('a', wrong({ r: 1, g: 1, b: 1 })), "Error in argument 'value': "],
  [
    () => asset.addLocalAssetSourceFromJSONURI('content.json', wrong({ matcher: '*' })),
    "Error in argument 'options.matcher': Expected an array",
  ],
  [
    () => asset.apply('source', { id: 'a' }, { placement: { parent: 1.5 } }),
    "Error in argument 'placement': At path: parent -- expected a whole block id, but got 1.5",
  ],
])('%s never reaches the engine', async (call, message) => {
  // The async wrapper turns a synchronous throw into a rejection, so one expectation serves
  // methods that throw at once and methods that return a promise. A call that succeeds fails the
  // test too.
  await expect((async () => call())()).rejects.toThrow(message)
})
