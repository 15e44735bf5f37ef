/*
 * Builds the keyboard shortcuts of one editor and hands them over in a single call. The engine's
 * defaults come first, each passed through scopeOf and, where conditionOf finds one, given a
 * further condition beside its own. Rows for splitting, resizing and paging follow, made from
 * plain tables that share a scope list and a condition. Conditions read the selection, mode, role
 * and features of the editor when they are asked, so a change in these needs no second
 * installation.
 */
import { defaultShortcuts, type ShortcutDefinition } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'

type Shortcut = ShortcutDefinition<TrelvoEngine>
type Condition = (trelvo: TrelvoEditorSDK) => boolean

const canvas = 'zv.zelvan.scope.canvas'
const timeline = 'zv.zelvan.scope.videoTimeline'
const wholeEditor = 'zv.zelvan.scope.editor'

/**
 * All the named features must be on: 'group' and 'group.create' together ask for zv.zelvan.group
 * and zv.zelvan.group.create.
 */
const isEnabled =
  (...features: readonly string[]): Condition =>
  ({ feature }) =>
    features.every((name) => feature.isEnabled(`zv.zelvan.${name}`))

/**
 * Holds when nothing is selected, since every is true of an empty list. Where that matters,
 * inModes asks for a selection first.
 */
const allAllow =
  (scope: string): Condition =>
  ({ engine: { block } }) =>
    block.findAllSelected().every((id) => block.isAllowedByScope(id, scope))

const holdsPage: Condition = ({ engine: { block } }) =>
  block.findAllSelected().some((id) => block.getType(id) === '//zv.zelvan.ozm/page')
const mayDuplicate = isEnabled('duplicate')
/**
 * One page among the selected blocks is enough to ask for the duplicate feature; a selection
 * without pages passes at once.
 */
const canCopy: Condition = (trelvo) => !holdsPage(trelvo) || mayDuplicate(trelvo)

const mayDelete = isEnabled('delete')
/**
 * The same shortcut also deletes nodes and points, so in Vector mode the delete feature is not
 * asked for.
 */
const canDelete: Condition = (trelvo) => trelvo.engine.editor.getEditMode() === 'Vector' || mayDelete(trelvo)

/** What an editor asks beyond what the engine asks by itself, by what the shortcut does. */
const conditions: Readonly<Record<string, Condition>> = {
  'Delete selected vector node, point, or elements': canDelete,
  'Duplicate selected elements': (trelvo) => mayDuplicate(trelvo) && allAllow('lifecycle/duplicate')(trelvo),
  'Group selected elements': isEnabled('group', 'group.create'),
  'Ungroup the selected group': isEnabled('group', 'group.ungroup'),
  Copy: canCopy,
  Cut: canCopy,
  'Toggle bold on selected text': isEnabled('text.fontStyle'),
  'Toggle italic on selected text': isEnabled('text.fontStyle'),
  'Toggle underline on selected text': isEnabled('text.decoration'),
  'Toggle strikethrough on selected text': isEnabled('text.decoration'),
}

/**
 * The action is looked at before the description, so the crop and rotate rules win over the table.
 * The table is found by the exact description. Undefined means that nothing is asked beyond the
 * shortcut's own condition.
 */
const conditionOf = ({ description = '', run }: Shortcut): Condition | undefined => {
  if (typeof run === 'string' && run.startsWith('crop.'))
    return ({ engine }) => engine.block.findAllSelected().length === 1
  if (typeof run === 'string' && run.startsWith('selection.rotate')) return allAllow('layer/rotate')
  return conditions[description]
}

/** The clips of a timeline are the same elements as those on the canvas. */
const alsoForClips = ({ category, keys }: Shortcut) =>
  category === 'Editing' || category === 'Text formatting' || keys === 'Mod+a'

/**
 * The first match wins, so a History shortcut keeps the canvas scope even when it is also global.
 * A scope that meets none of the cases is handed back as it was, undefined included.
 */
function scopeOf(shortcut: Shortcut): Shortcut['scope'] {
  // While a text is written, it leaves these keys to the canvas alone.
  if (shortcut.category === 'History') return [canvas, wholeEditor]
  if (shortcut.scope?.includes('zv.zelvan.scope.global')) return [wholeEditor]
  return alsoForClips(shortcut) ? [canvas, timeline] : shortcut.scope
}

const inModes =
  (...modes: readonly string[]): Condition =>
  ({ engine: { editor, block } }) =>
    modes.includes(editor.getEditMode()) && block.findAllSelected().length > 0

type Row = readonly [keys: string, description: string, action: string]

/**
 * Gives the rows as they are, then each once more with Shift: 'Mod+ArrowRight' becomes
 * 'Mod+Shift+ArrowRight', and its action 'selection.resizeWidthGrowExtended'.
 */
const withExtendedSteps = (rows: readonly Row[]): Row[] => [
  ...rows,
  ...rows.map(
    ([keys, description, action]): Row => [
      keys.replace(/Arrow/, 'Shift+Arrow'),
      `${description} (extended step)`,
      `${action}Extended`,
    ],
  ),
]

const resizing = [
  ...withExtendedSteps([
    ['Mod+ArrowRight', 'Grow selection width', 'selection.resizeWidthGrow'],
    ['Mod+ArrowLeft', 'Shrink selection width', 'selection.resizeWidthShrink'],
    ['Mod+ArrowDown', 'Grow selection height', 'selection.resizeHeightGrow'],
    ['Mod+ArrowUp', 'Shrink selection height', 'selection.resizeHeightShrink'],
  ]),
  ...withExtendedSteps([
    ['Mod+Control+ArrowLeft', 'Grow selection width from the left', 'selection.resizeWidthGrowFromLeft'],
    ['Mod+Control+ArrowRight', 'Shrink selection width from the left', 'selection.resizeWidthShrinkFromLeft'],
    ['Mod+Control+ArrowUp', 'Grow selection height from the top', 'selection.resizeHeightGrowFromTop'],
    ['Mod+Control+ArrowDown', 'Shrink selection height from the top', 'selection.resizeHeightShrinkFromTop'],
  ]),
]

const paging: readonly Row[] = [
  ['ArrowDown', 'Scroll to next page', 'page.selectNext'],
  ['ArrowUp', 'Scroll to previous page', 'page.selectPrevious'],
  ['ArrowRight', 'Scroll to next page', 'page.selectNext'],
  ['ArrowLeft', 'Scroll to previous page', 'page.selectPrevious'],
]

/** The keyboard of every editor: what the engine knows by itself, and what only an editor offers. */
export function installStarterShortcuts(trelvo: TrelvoEditorSDK): void {
  const rows = (
    category: string,
    scope: readonly string[],
    condition: Condition,
    table: readonly Row[],
  ): readonly Shortcut[] =>
    table.map(([keys, description, run]) => ({
      keys,
      description,
      category,
      run,
      scope,
      // The editor is held by the closure, so the context that the caller passes is not needed
      // here.
      when: () => condition(trelvo),
    }))

  const own = defaultShortcuts.map((shortcut): Shortcut => {
    const condition = conditionOf(shortcut as Shortcut)
    const { when = () => true } = shortcut as Shortcut
    // The shortcut's own condition goes first, and the added one is asked only if that holds.
    // Where neither exists, no condition is set at all. The new one must stand after the spread,
    // or the original would replace it.
    return {
      ...(shortcut as Shortcut),
      scope: scopeOf(shortcut as Shortcut),
      ...((condition || shortcut.when) && { when: (context) => when(context) && (condition?.(trelvo) ?? true) }),
    }
  })
  const canSplit: Condition = (trelvo) =>
    inModes('Transform', 'Playback')(trelvo) && isEnabled('video.timeline.controls.split')(trelvo)
  // inModes is asked first and fails on an empty selection, which allAllow would let through.
  const canResize: Condition = (trelvo) => inModes('Transform')(trelvo) && allAllow('layer/resize')(trelvo)
  const presents: Condition = ({ engine }) => engine.editor.getRole() === 'Presenter'
  trelvo.engine.shortcuts.set([
    ...own,
    ...rows('Editing', [canvas, timeline], canSplit, [
      ['s', 'Split the selected clip at the playhead', 'selection.split'],
    ]),
    ...rows('Movement', [canvas], canResize, resizing),
    ...rows('Page navigation', [canvas, wholeEditor], presents, paging),
  ])
}
