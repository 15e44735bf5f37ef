/*
 * Fills the engine's action registry with ids that forward to other actions, to the edits in
 * selectionEdits or to one clipboard. Directional actions are generated from tables of steps, in a
 * plain and an "Extended" form. The forwarding ones look up their target by id only when they run,
 * so that target may be registered later or replaced.
 */
import { startAssetDrag } from '../input/startAssetDrag'
import type { TrelvoEngine } from '../TrelvoEngine'
import { createClipboard } from './clipboard'
import { deleteVectorNodeOrPoint, nudgeCrop, rotateSelection, toggleTextDecoration } from './selectionEdits'

/** Steps of one design unit or degree; their "Extended" forms go further at once. */
const nudges = { Up: { dx: 0, dy: -1 }, Down: { dx: 0, dy: 1 }, Left: { dx: -1, dy: 0 }, Right: { dx: 1, dy: 0 } }
/** The picture moves under its frame. */
const cropNudges = { Up: { dx: 0, dy: 1 }, Down: { dx: 0, dy: -1 }, Left: { dx: 1, dy: 0 }, Right: { dx: -1, dy: 0 } }
const rotations = { CW: { degrees: 1 }, CCW: { degrees: -1 } }
const resizes = {
  WidthGrow: { dw: 1, dh: 0 },
  WidthShrink: { dw: -1, dh: 0 },
  HeightGrow: { dw: 0, dh: 1 },
  HeightShrink: { dw: 0, dh: -1 },
}
/**
 * The same amounts as above under other names; what differs is the fromStart flag added at
 * registration.
 */
const resizesFromStart = {
  WidthGrowFromLeft: resizes.WidthGrow,
  WidthShrinkFromLeft: resizes.WidthShrink,
  HeightGrowFromTop: resizes.HeightGrow,
  HeightShrinkFromTop: resizes.HeightShrink,
}

/**
 * The actions behind the default shortcuts. Those that they run by id are the engine's own ("group.enter", "nudge", "resize")
 * or come from the editor built on it, which also takes several of these over.
 */
export function registerEngineDefaultActions(engine: TrelvoEngine): void {
  const { actions } = engine

  // The id is the family followed by the table key. "selection.nudge" with Up gives
  // "selection.nudgeUp", which runs { dx: 0, dy: -1 }, and "selection.nudgeUpExtended", which runs
  // { dx: 0, dy: -10 }.
  const registerSteps = <Step extends Readonly<Record<string, number>>>(
    family: string,
    steps: Readonly<Record<string, Step>>,
    extendedBy: number,
    run: (step: Step) => unknown,
  ) => {
    for (const [name, step] of Object.entries(steps)) {
      // Multiplies every value of the step, so a step may hold only numbers that should grow. That
      // is why fromStart is added in the run callback and not in the table.
      const extended = Object.fromEntries(Object.entries(step).map(([key, value]) => [key, value * extendedBy])) as Step
      actions.register(family + name, () => run(step))
      actions.register(`${family}${name}Extended`, () => run(extended))
    }
  }
  registerSteps('selection.nudge', nudges, 10, (step) => actions.run('nudge', step))
  registerSteps('crop.nudge', cropNudges, 10, (step) => nudgeCrop(engine, step))
  // The factor is 15 here, so the extended forms turn by 15 and -15 degrees.
  registerSteps('selection.rotate', rotations, 15, ({ degrees }) => rotateSelection(engine, degrees))
  registerSteps('selection.resize', resizes, 10, (step) => actions.run('resize', { ...step, fromStart: false }))
  registerSteps('selection.resize', resizesFromStart, 10, (step) => actions.run('resize', { ...step, fromStart: true }))

  // Copy, cut and paste have to share this one instance, because the copied string lives inside
  // it.
  const clipboard = createClipboard(engine)
  actions.register('group.enterOrExit', () => actions.run('group.enter'))
  actions.register('vectorPath.deleteNodeOrPoint', () => deleteVectorNodeOrPoint(engine))
  actions.register('text.toggleUnderline', () => toggleTextDecoration(engine, 'toggleTextDecorationUnderline'))
  actions.register('text.toggleStrikethrough', () => toggleTextDecoration(engine, 'toggleTextDecorationStrikethrough'))
  actions.register('copy', clipboard.copy)
  // Deletes only once the copy is complete: an empty selection gives false, and a failed save
  // rejects before the delete is reached.
  actions.register('cut', async () => (await clipboard.copy()) && actions.run('selection.delete'))
  actions.register('paste', clipboard.paste)
  actions.register('zoom.toFit', () => actions.run('zoom.toPage'))
  actions.register('asset.drag', startAssetDrag)
}
