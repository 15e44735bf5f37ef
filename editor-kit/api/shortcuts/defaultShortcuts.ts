/*
 * Builds the table of default shortcuts. Conditions are small questions about the edit mode,
 * selection and role; group turns rows into definitions and wraps each condition with when, so it
 * is asked anew at every key press. The same key may stand in several rows, as the arrows do,
 * because their conditions demand different edit modes. A row's run is either an action's id or a
 * function that receives the engine, for actions that need arguments or a choice.
 */
import type { ActionsAPI } from '../actions/ActionsAPI'
import type { BlockAPI } from '../block/BlockAPI'
import type { EditorAPI } from '../editor/EditorAPI'
import { tryOrUndefined } from '../frame/tryOrUndefined'
import type { ShortcutContext, ShortcutDefinition } from './ShortcutRule'

interface Engine {
  readonly block: BlockAPI
  readonly editor: EditorAPI
  readonly actions: Pick<ActionsAPI, 'run'>
}

type Shortcut = ShortcutDefinition<Engine>
type Condition = (engine: Engine) => boolean

/** A question that the engine refuses is answered with no. */
const when =
  (condition: Condition) =>
  ({ engine }: ShortcutContext<Engine>): boolean =>
    tryOrUndefined(() => condition(engine)) ?? false

/**
 * Read from the engine at each call, so a condition never works with an earlier selection.
 */
const selectionOf = ({ block }: Engine) => block.findAllSelected()
const isIn = ({ editor }: Engine, mode: string) => editor.getEditMode() === mode
const typesOf = (engine: Engine) => selectionOf(engine).map((id) => engine.block.getType(id))

const inTransform: Condition = (engine) => isIn(engine, 'Transform')
/**
 * Wider than inTransform: it also holds in Crop, Trim and Vector, which is what lets Escape leave
 * those modes.
 */
const outsideText: Condition = (engine) => !isIn(engine, 'Text')
const withSelection: Condition = (engine) => inTransform(engine) && selectionOf(engine).length > 0
/** Whoever fills in a template couldn't reach what they have grouped or ungrouped. */
const mayGroup: Condition = (engine) => inTransform(engine) && engine.editor.getRole() === 'Creator'
const withSeveral: Condition = (engine) => mayGroup(engine) && selectionOf(engine).length > 1
/**
 * One group among the selected blocks is enough.
 */
const withGroup: Condition = (engine) => mayGroup(engine) && typesOf(engine).includes('//zv.zelvan.ozm/group')
/**
 * The edit mode isn't asked here, so formatting also counts while a selected text is being edited.
 */
const withText: Condition = (engine) => typesOf(engine).includes('//zv.zelvan.ozm/text')
/**
 * Crop and Transform exclude each other, so an arrow key either moves the crop or nudges the
 * block.
 */
const inCrop: Condition = (engine) => isIn(engine, 'Crop') && selectionOf(engine).length > 0
const withVectorSelection: Condition = (engine) =>
  isIn(engine, 'Vector') && (engine.editor.hasSelectedVectorNode() || engine.editor.hasSelectedVectorControlPoint())

/** Pages are copied by those who made them. */
const canCopy: Condition = (engine) => {
  const { block, editor } = engine
  const [first] = selectionOf(engine)
  // With nothing selected, first is undefined, and the answer is no before the engine is asked
  // about a block.
  if (!inTransform(engine) || first === undefined || !block.isAllowedByScope(first, 'lifecycle/duplicate')) return false
  // A single page among the selected blocks makes the role matter. Validity is asked first, so
  // getType isn't called for an id that the engine no longer knows.
  const holdsPage = selectionOf(engine).some((id) => block.isValid(id) && block.getType(id) === '//zv.zelvan.ozm/page')
  return !holdsPage || editor.getRole() === 'Creator'
}

/** Without a condition of its own a shortcut always counts. */
type Row = readonly [keys: string, description: string, run: Shortcut['run'], condition?: Condition]

/**
 * A row without a condition gets no when at all, which isMeant takes as a yes. The order of the
 * rows is kept; between rules of equal length and rank, the one stored first wins.
 */
const group = (category: string, scope: readonly string[], rows: readonly Row[]): Shortcut[] =>
  rows.map(([keys, description, run, condition]) => ({
    keys,
    description,
    category,
    run,
    scope,
    ...(condition && { when: when(condition) }),
  }))

const canvas = ['zv.zelvan.scope.canvas']
/**
 * Either region will do: with the focus in the crop panel the arrows still move the crop.
 */
const canvasAndCropPanel = [...canvas, '//zv.zelvan.panel/inspector/crop']
/**
 * This name makes a rule global: it ranks after all the scopes around the focus, so a region's own
 * rule for the same key goes first.
 */
const everywhere = ['zv.zelvan.scope.global']

/**
 * A run given as a plain id is called without arguments; this carries them along.
 */
const runWith =
  (action: string, ...given: unknown[]): Shortcut['run'] =>
  ({ engine }) => {
    // The promise isn't returned, and its rejection is swallowed so that a failed action doesn't
    // surface as an unhandled one.
    engine.actions.run(action, ...given).catch(() => {})
  }

const deleteSelected: Shortcut['run'] = ({ engine }) => {
  // canDelete lets the key through for either kind of selection, so the question is asked again
  // here to tell them apart. If the engine refuses it, the answer is no and the selected blocks
  // are deleted.
  const isVector = when(withVectorSelection)({ engine })
  engine.actions.run(isVector ? 'vectorPath.deleteNodeOrPoint' : 'selection.delete').catch(() => {})
}
/** Whoever is done with the picture or the path of a block goes on with the block. */
const leave: Shortcut['run'] = ({ engine }) => {
  // Escape thus works in stages: in Crop the first press returns to Transform, and the next one
  // selects the parent or deselects.
  if (['Crop', 'Trim', 'Vector'].includes(engine.editor.getEditMode())) engine.editor.setEditMode('Transform')
  else engine.actions.run('selection.parentOrDeselect').catch(() => {})
}
/**
 * The two halves need Vector and Transform mode, so in Crop or Text the Delete and Backspace rows
 * don't count.
 */
const canDelete: Condition = (engine) => withVectorSelection(engine) || withSelection(engine)
const whatIsDeleted = 'Delete selected vector node, point, or elements'

/** The shortcuts that every engine starts with. Some of their actions are the editor's. */
export const defaultShortcuts: readonly Shortcut[] = [
  ...group('Selection', canvas, [
    ['Mod+a', 'Select all elements on the current page', 'selection.all', inTransform],
    // In a text, these begin a line and end the typing.
    ['Enter', 'Enter or exit the selected group', 'group.enterOrExit', outsideText],
    ['Escape', 'Select parent group or deselect', leave, outsideText],
  ]),
  ...group('Editing', canvas, [
    ['Delete', whatIsDeleted, deleteSelected, canDelete],
    ['Backspace', whatIsDeleted, deleteSelected, canDelete],
    ['Mod+d', 'Duplicate selected elements', 'selection.duplicate', withSelection],
    ['Mod+g', 'Group selected elements', 'selection.group', withSeveral],
    ['Mod+Shift+g', 'Ungroup the selected group', 'selection.ungroup', withGroup],
    ['Mod+c', 'Copy', 'copy', canCopy],
    ['Mod+x', 'Cut', 'cut', canCopy],
    ['Mod+v', 'Paste', 'paste', inTransform],
  ]),
  ...group('Text formatting', canvas, [
    ['Mod+b', 'Toggle bold on selected text', 'text.toggleBold', withText],
    ['Mod+i', 'Toggle italic on selected text', 'text.toggleItalic', withText],
    ['Mod+u', 'Toggle underline on selected text', 'text.toggleUnderline', withText],
    ['Mod+Shift+x', 'Toggle strikethrough on selected text', 'text.toggleStrikethrough', withText],
    ['Alt+Shift+5', 'Toggle strikethrough on selected text', 'text.toggleStrikethrough', withText],
  ]),
  ...group('Movement', canvas, [
    ['ArrowUp', 'Nudge selection up', 'selection.nudgeUp', withSelection],
    ['ArrowDown', 'Nudge selection down', 'selection.nudgeDown', withSelection],
    ['ArrowLeft', 'Nudge selection left', 'selection.nudgeLeft', withSelection],
    ['ArrowRight', 'Nudge selection right', 'selection.nudgeRight', withSelection],
    ['Shift+ArrowUp', 'Nudge selection up (extended step)', 'selection.nudgeUpExtended', withSelection],
    ['Shift+ArrowDown', 'Nudge selection down (extended step)', 'selection.nudgeDownExtended', withSelection],
    ['Shift+ArrowLeft', 'Nudge selection left (extended step)', 'selection.nudgeLeftExtended', withSelection],
    ['Shift+ArrowRight', 'Nudge selection right (extended step)', 'selection.nudgeRightExtended', withSelection],
  ]),
  // The picture moves under its frame, so the crop goes the other way.
  ...group('Movement', canvasAndCropPanel, [
    ['ArrowUp', 'Move crop up', 'crop.nudgeDown', inCrop],
    ['ArrowDown', 'Move crop down', 'crop.nudgeUp', inCrop],
    ['ArrowLeft', 'Move crop left', 'crop.nudgeRight', inCrop],
    ['ArrowRight', 'Move crop right', 'crop.nudgeLeft', inCrop],
    ['Shift+ArrowUp', 'Move crop up (extended step)', 'crop.nudgeDownExtended', inCrop],
    ['Shift+ArrowDown', 'Move crop down (extended step)', 'crop.nudgeUpExtended', inCrop],
    ['Shift+ArrowLeft', 'Move crop left (extended step)', 'crop.nudgeRightExtended', inCrop],
    ['Shift+ArrowRight', 'Move crop right (extended step)', 'crop.nudgeLeftExtended', inCrop],
  ]),
  ...group('Movement', canvas, [
    ['Alt+ArrowLeft', 'Rotate selection left', 'selection.rotateCCW', withSelection],
    ['Alt+ArrowRight', 'Rotate selection right', 'selection.rotateCW', withSelection],
    ['Alt+Shift+ArrowLeft', 'Rotate selection left (extended step)', 'selection.rotateCCWExtended', withSelection],
    ['Alt+Shift+ArrowRight', 'Rotate selection right (extended step)', 'selection.rotateCWExtended', withSelection],
  ]),
  ...group('View', everywhere, [
    ['Shift+1', 'Zoom to fit', 'zoom.toFit'],
    ['Shift+2', 'Zoom to 100%', runWith('zoom.toLevel', 1, { animate: false })],
    ['Shift++', 'Zoom in', runWith('zoom.in', { animate: true })],
    ['+', 'Zoom in', runWith('zoom.in', { animate: true })],
    ['-', 'Zoom out', runWith('zoom.out', { animate: true })],
    ['Mod+.', 'Show or hide the user interface', 'toggleUserInterfaceVisibility'],
  ]),
  ...group('History', everywhere, [
    ['Mod+z', 'Undo last action', 'history.undo'],
    ['Mod+Shift+z', 'Redo last undone action', 'history.redo'],
  ]),
  ...group('File', everywhere, [
    ['Mod+s', 'Save scene', 'saveScene'],
    ['Mod+Shift+s', 'Save archive', runWith('exportScene', { format: 'archive' })],
  ]),
]
