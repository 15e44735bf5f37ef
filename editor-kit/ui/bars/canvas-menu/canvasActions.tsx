/*
 * Makes the buttons of the canvas menu out of small specs that say when a button is shown, active
 * or disabled and what it runs. `canvasAction` turns a spec into a component; on each render this
 * gathers the selection, features, role and helpers into one `Situation` and hands it to the
 * functions of the spec. Helpers build the families of similar buttons, such as text marks, layer
 * order and page moves. Some buttons run a named command, while others change the engine directly,
 * and those that alter the layer order emit their own event.
 */
import { capitalized } from 'basics/words'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import {
  canToggleTextMark,
  hasTextMark,
  isAtStackEdge,
  removeEmptyTracks,
  type TextMark,
} from 'editor-kit/ui/design-rules'
import { type EditorObject, type EngineFacade, useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import {
  CanvasAction,
  followsDesign,
  isTransformLockedInPage,
  type RolePermission,
  roleHasPermission,
  useFocusActions,
} from 'editor-kit/ui/frame'
import { type Translate, type TranslationKey, useTranslate } from 'editor-kit/ui/translations'

/**
 * What the rules of a button may look at, built anew on each render. A click uses the situation of
 * the render that drew the button.
 */
interface Situation {
  readonly engine: TrelvoEngine
  readonly trelvo: EditorObject
  readonly facade: EngineFacade
  readonly selected: readonly BlockId[]
  /**
   * The first of `selected`, already checked to be a valid block. Rules that read only this ignore
   * the rest of the selection.
   */
  readonly first: BlockId
  /**
   * True only if all the named features are on; the names go without `zv.zelvan.`.
   */
  readonly isOn: (...features: readonly string[]) => boolean
  readonly may: (permission: RolePermission) => boolean
  readonly focusSelection: () => void
  readonly t: Translate
}

interface ActionSpec {
  readonly name: string
  readonly icon: string
  /** Stands beside the icon while there is room; otherwise it is the tooltip. */
  readonly label?: TranslationKey
  /**
   * Serves as the accessible name too, and goes before `label` there. A button without a `label`
   * needs it to have a name at all.
   */
  readonly tooltip?: (situation: Situation) => string
  /**
   * Asked before the other rules, which can therefore rely on what it has established.
   */
  readonly isShown: (situation: Situation) => boolean
  readonly isActive?: (situation: Situation) => boolean
  readonly isDisabled?: (situation: Situation) => boolean
  /**
   * The result is dropped, so a promise given back here isn't waited for.
   */
  readonly run: (situation: Situation) => unknown
}

interface ActionProps {
  readonly spec: ActionSpec
}

const CanvasMenuAction = followsDesign<ActionProps>(function CanvasMenuAction({ engine, spec }) {
  const trelvo = useEditorSDK()
  const facade = useEngineFacade()
  const { focusSelectedElement } = useFocusActions()
  const t = useTranslate()
  const selected = engine.block.findAllSelected()
  const [first] = selected
  // An empty selection or a block that is already gone leaves nothing to act on.
  if (first === undefined || !engine.block.isValid(first)) return null
  const situation: Situation = {
    engine,
    trelvo,
    facade,
    selected,
    first,
    // `isOn('group', 'group.enter')` asks for both `zv.zelvan.group` and `zv.zelvan.group.enter`.
    isOn: (...features) => features.every((id) => trelvo.feature.isEnabled(`zv.zelvan.${id}`)),
    may: (permission) => roleHasPermission(facade.roles.effectiveRole, permission),
    focusSelection: () => void focusSelectedElement(),
    t,
  }
  if (!spec.isShown(situation)) return null
  const tooltip = spec.tooltip?.(situation)
  const label = spec.label && t(spec.label)
  return (
    <CanvasAction
      name={`canvas-action-${spec.name}`}
      icon={spec.icon}
      tooltip={tooltip}
      aria-label={tooltip ?? label}
      isActive={spec.isActive?.(situation)}
      isDisabled={spec.isDisabled?.(situation)}
      onClick={() => void spec.run(situation)}
    >
      {label}
    </CanvasAction>
  )
})

/** A button of the menu beside a selected block, made of its rules. */
export const canvasAction = (spec: ActionSpec) => () => <CanvasMenuAction spec={spec} />

/**
 * For commands that act on the whole selection: one block that refuses is enough to hide the
 * button. The selection is never empty here, so `every` can't be true for want of blocks.
 */
const allAllow = ({ engine, selected }: Situation, scope: string) =>
  selected.every((id) => engine.block.isAllowedByScope(id, scope))
const allows = ({ engine, first }: Situation, scope: string) => engine.block.isAllowedByScope(first, scope)
/**
 * Gives an empty string for no block, so that a missing parent simply matches no type.
 */
const typeOf = ({ engine }: Situation, id: BlockId | null) => (id === null ? '' : engine.block.getType(id))

/**
 * Picks the arrows for page moves. Without a scene it is false, and the layout isn't asked for.
 */
const isHorizontal = ({ engine: { scene } }: Situation) =>
  scene.get() !== null && ['HorizontalStack', 'DepthStack'].includes(scene.getLayout())

/**
 * Makes one menu entry out of two buttons, one for pages that follow each other vertically and one
 * for the other layouts. Name, icon and label of a button are fixed when it is made, so the
 * direction of the layout can't be chosen within a single one.
 */
function pageMove(direction: 'up' | 'down') {
  const toStart = direction === 'up'
  // Keyed by the text of the boolean: `look['true']` holds the sideways arrows.
  const look = {
    false: toStart ? (['@zelvan/ArrowUp', 'up'] as const) : (['@zelvan/ArrowDown', 'down'] as const),
    true: toStart ? (['@zelvan/ArrowLeft', 'left'] as const) : (['@zelvan/ArrowRight', 'right'] as const),
  }
  // The page at the end of the way gets no button: of three pages, the first can't move up and the
  // third can't move down. The last condition lets only the button that suits the layout through.
  const isShown = (situation: Situation, horizontal: boolean) => {
    const { engine, facade, first, isOn, may } = situation
    const pages = engine.scene.getPages()
    return (
      may('editor/managePages') &&
      isOn('page.move') &&
      !facade.getPageManager().singlePageMode &&
      engine.scene.getLayout() !== 'Free' &&
      pages.includes(first) &&
      first !== pages.at(toStart ? 0 : -1) &&
      isHorizontal(situation) === horizontal
    )
  }
  const id = toStart ? 'page.moveUp' : 'page.moveDown'
  const moving = (horizontal: boolean) => {
    const [icon, way] = look[`${horizontal}`]
    return canvasAction({
      name: `manage-${direction}`,
      icon,
      label: `action.pageMove.${way}`,
      isShown: (situation) => isShown(situation, horizontal),
      async run({ trelvo, first }) {
        // The move must be finished before the scrolling, which otherwise would head for the
        // page's old place. `first` was taken before the move and still names the moved page.
        await trelvo.actions.run(id)
        await trelvo.actions.run('scroll.toPage', { pageId: first, animate: true })
      },
    })
  }
  // Made once, outside the render function. Made inside it, they would be new component types on
  // each render, and React would mount them afresh each time.
  const [Down, Across] = [moving(false), moving(true)]
  return () => (
    <>
      <Down />
      <Across />
    </>
  )
}

/**
 * One step forward or backward in the stack, for the first selected block only.
 */
function arrange(name: string, direction: 'front' | 'back') {
  const isForward = direction === 'front'
  // Serves twice: as the translation key of the tooltip and as the name of the event emitted after
  // the move.
  const label = isForward ? 'action.arrange.bringForward' : 'action.arrange.sendBackward'
  return canvasAction({
    name,
    icon: isForward ? '@zelvan/LayerBringForwardArrow' : '@zelvan/LayerSendBackwardArrow',
    tooltip: ({ t }) => t(label),
    isShown: (situation) =>
      typeOf(situation, situation.first) !== '//zv.zelvan.ozm/caption' &&
      typeOf(situation, situation.first) !== '//zv.zelvan.ozm/page' &&
      allows(situation, 'layer/move') &&
      situation.isOn('position'),
    // Already at the front or back, or held in place by its page: the button stays visible but
    // can't be pressed.
    isDisabled: ({ engine, first }) =>
      isAtStackEdge(engine, [first], direction) || isTransformLockedInPage(engine, first),
    run({ engine, first, facade }) {
      if (isForward) engine.block.bringForward(first)
      else engine.block.sendBackward(first)
      // Done after the move, which may have taken the last block out of a track, and before the
      // event is emitted.
      removeEmptyTracks(engine)
      facade.getUIEventEmitter().emit(label)
    },
  })
}

const textToggle = (mark: TextMark, kind: 'run' | 'decoration') => {
  const title = capitalized(mark)
  return canvasAction({
    name: `text-${kind}-${mark}`,
    icon: `@zelvan/Text${title}`,
    tooltip: ({ t }) => t('input.fontStyle.toggle', { style: t(`typography.${mark}`) }),
    // The kind decides the feature: bold and italic depend on `text.edit`, underline and
    // strikethrough on `text.decoration`.
    isShown: (situation) =>
      allows(situation, 'text/character') && situation.isOn(kind === 'run' ? 'text.edit' : 'text.decoration'),
    isDisabled: ({ engine, first }) => !canToggleTextMark(engine.block, first, mark),
    isActive: ({ engine, first }) => hasTextMark(engine.block, first, mark),
    run: ({ trelvo }) => trelvo.actions.run(`text.toggle${title}`),
  })
}

/** The buttons of the menu beside a selected block, by their ids without `zv.zelvan.` and `.canvasMenu`. */
export const canvasActions = {
  delete: canvasAction({
    name: 'delete',
    icon: '@zelvan/TrashBin',
    // The count lets the translation tell one block from several.
    tooltip: ({ t, selected }) => t('action.block.delete', { count: selected.length }),
    isShown: (situation) => allAllow(situation, 'lifecycle/destroy') && situation.isOn('delete'),
    run: ({ trelvo }) => trelvo.actions.run('selection.delete'),
  }),
  duplicate: canvasAction({
    name: 'duplicate',
    icon: '@zelvan/Duplicate',
    tooltip: ({ t }) => t('action.block.duplicate'),
    isShown: (situation) => allAllow(situation, 'lifecycle/duplicate') && situation.isOn('duplicate'),
    run: ({ trelvo }) => trelvo.actions.run('selection.duplicate'),
  }),
  'page.moveUp': pageMove('up'),
  'page.moveDown': pageMove('down'),
  'group.select': canvasAction({
    name: 'select-group',
    icon: '@zelvan/GroupExit',
    label: 'action.selectGroup',
    // Shown for a block directly inside a group, if that group itself may be selected.
    isShown(situation) {
      const parent = situation.engine.block.getParent(situation.first)
      const isGroup = typeOf(situation, parent) === '//zv.zelvan.ozm/group'
      return situation.isOn('group', 'group.select') && isGroup && allowsSelect(situation, parent)
    },
    run({ engine, first, focusSelection }) {
      const group = engine.block.getParent(first)
      // The parent is looked up again at the click; if there is none by then, the selection stays
      // as it was.
      if (group !== null) engine.block.select(group)
      focusSelection()
    },
  }),
  'group.enter': canvasAction({
    name: 'enter-group',
    icon: '@zelvan/GroupEnter',
    label: 'action.enterGroup',
    // Either the role's permission or the advanced view will do, but both features must be on.
    isShown: (situation) =>
      (situation.may('ui/group') || situation.trelvo.ui.getView() === 'advanced') &&
      situation.isOn('group', 'group.enter') &&
      typeOf(situation, situation.first) === '//zv.zelvan.ozm/group',
    run({ engine, first, focusSelection }) {
      engine.block.enterGroup(first)
      focusSelection()
    },
  }),
  'text.edit': canvasAction({
    name: 'edit',
    icon: '@zelvan/Edit',
    label: 'action.editText',
    isShown: (situation) =>
      typeOf(situation, situation.first) === '//zv.zelvan.ozm/text' &&
      allows(situation, 'text/edit') &&
      situation.isOn('text.edit'),
    run: ({ engine }) => engine.editor.setEditMode('Text'),
  }),
  'text.bold': textToggle('bold', 'run'),
  'text.italic': textToggle('italic', 'run'),
  'text.underline': textToggle('underline', 'decoration'),
  'text.strikethrough': textToggle('strikethrough', 'decoration'),
  bringForward: arrange('bring-forward', 'front'),
  sendBackward: arrange('send-backward', 'back'),
}

/**
 * Declared below its use, which works because it is called only when a menu is drawn, long after
 * the module has loaded.
 */
const allowsSelect = ({ engine }: Situation, id: BlockId | null) =>
  id !== null && engine.block.isAllowedByScope(id, 'editor/select')
