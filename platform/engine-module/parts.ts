/*
 * Creates an engine, lets the features attach themselves to it, and merges the operations of all
 * folders into the one object that callers receive. Two registers at module level remember
 * engines: one leads from a native object back to its engine, the other lists those still running.
 * When an engine ends, it leaves the running list and its native object starts to refuse calls.
 * The remaining exports read these registers to report on engines from outside.
 */
import type { CanvasKit } from 'canvaskit-wasm'
import type { NativeEngine, NativeResult } from 'editor-kit/module'
import { actionOperations, addOwnActions } from './actions'
import { appearanceOperations } from './appearance'
import { assetOperations } from './assets/assetOperations'
import { blockOperations, variableOperations } from './blocks'
import { cameraOperations } from './camera'
import { canvasOperations } from './canvas'
import { addAreaPainters, addFillPainters } from './drawing'
import { Engine } from './Engine'
import { editorOperations, endModeWithBlock } from './editor'
import { addEffects } from './effects'
import { loadOperations } from './files/loadOperations'
import { saveOperations } from './files/saveOperations'
import { coreOperations } from './frame/coreOperations'
import { inputOperations } from './input'
import { mediaExportOperations } from './media/export/exportOperations'
import { mediaOperations } from './media/mediaOperations'
import { thumbnailOperations } from './media/thumbnails/thumbnailOperations'
import type { Host } from './module/Host'
import { addOverlays } from './overlays'
import { measuredOperations } from './pictures'
import { addCropping } from './pictures/cropping'
import { cropOperations, placementOperations, settleGroups } from './placement'
import { exportOperations } from './print'
import { propertyOperations } from './properties'
import { resourceOperations } from './resources/resourceOperations'
import { sceneOperations } from './scenes'
import { addTextProperties, addTypingOverlay, textOperations } from './text'
import { addTime } from './time'
import { timeOperations } from './time/timeOperations'
import { vectorOperations } from './vector'

/** The native face of an engine, put together from what each folder offers. */
export function createNativeEngine(kit: CanvasKit, host: Host): NativeResult<NativeEngine> {
  const engine = new Engine(kit, host)
  addTextProperties(engine)
  addTypingOverlay(engine)
  settleGroups(engine)
  endModeWithBlock(engine)
  addFillPainters(engine.painters, engine.blocks)
  addAreaPainters(engine.painters, engine.blocks)
  addEffects(engine)
  addOwnActions(engine)
  addOverlays(engine)
  addCropping(engine)
  addTime(engine)
  // All operations close over the same engine. Where two folders offer the same name, the later
  // spread wins without any notice, so names have to stay distinct.
  const operations: NativeEngine = {
    ...coreOperations(engine),
    ...blockOperations(engine),
    ...variableOperations(engine),
    ...propertyOperations(engine),
    ...placementOperations(engine),
    ...cropOperations(engine),
    ...appearanceOperations(engine),
    ...sceneOperations(engine),
    ...editorOperations(engine),
    ...actionOperations(engine),
    ...loadOperations(engine),
    ...saveOperations(engine),
    ...exportOperations(engine),
    ...cameraOperations(engine),
    ...inputOperations(engine),
    ...canvasOperations(engine),
    ...vectorOperations(engine),
    ...textOperations(engine),
    ...timeOperations(engine),
    ...mediaOperations(engine),
    ...thumbnailOperations(engine),
    ...mediaExportOperations(engine),
    ...resourceOperations(engine),
    ...measuredOperations(engine),
    ...assetOperations(engine),
  }
  // A prototype is looked up faster than an object with some seven hundred own members.
  const native = Object.create(operations) as NativeEngine
  // The entry stays after the engine has ended, so its undeleted answers can still be counted for
  // as long as someone holds the native object.
  engines.set(native, engine)
  // This set holds the engine strongly. Without the removal at its end, the engine would stay in
  // memory and its pictures would go on being counted.
  running.add(engine)
  engine.onEnd(() => {
    running.delete(engine)
    // One function serves all names, so the error does not tell which operation was called.
    const refuse = () => {
      throw new Error('This engine has been deleted.')
    }
    // The names come from the operations, because native has no members of its own for them to be
    // listed from.
    const refusals = Object.keys(operations).map((name) => [name, refuse])
    // The refusals become own members of native and hide the prototype's operations, which stay
    // unchanged. Later sources win in Object.assign, so isDeleted has to come last: it answers
    // true where every other operation throws.
    Object.assign(native, Object.fromEntries(refusals), { isDeleted: () => true })
  })
  return engine.answers.valid('createEngine', native)
}

/**
 * Keyed weakly, so that this register alone does not keep a native object alive that its holder
 * has dropped.
 */
const engines = new WeakMap<NativeEngine, Engine>()

/** For checks of what no operation tells. */
export const engineOf = (native: NativeEngine): Engine | undefined => engines.get(native)

/** Answers of an engine that their receivers have not deleted, by operation. */
export const undeletedAnswers = (native: NativeEngine): Readonly<Record<string, number>> =>
  engines.get(native)?.answers.undeleted() ?? {}

/**
 * A WeakMap cannot be iterated, so adding up over all engines needs this second register.
 */
const running = new Set<Engine>()

/** Pixels of all pictures that engines hold decoded at the moment. */
export const decodedPixels = (): number =>
  [...running].reduce((pixels, { pictures }) => pixels + pictures.decodedPixels, 0)
