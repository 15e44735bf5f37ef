/*
 * Defines the entries of the menu on a layer's row. A spec says when its entry is shown, when it
 * is enabled and what it runs, and `LayerMenuItem` answers these by handing it a `Situation`
 * gathered from the row's menu, the engine, the SDK and the facade. `arrange` and `addPage`
 * produce specs for entries that differ in little, and `item` turns a spec into a component. The
 * work is then done on the engine or facade directly, through the row's own rename, or by a named
 * action of the editor.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { isAtStackEdge } from 'editor-kit/ui/design-rules'
import { Button, Menu } from 'editor-kit/ui/design-system'
import { type EditorObject, type EngineFacade, useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { followsDesign, isTransformLockedInPage, type RolePermission, roleHasPermission } from 'editor-kit/ui/frame'
import { dissolveEmptyGroups, type LayerRowMenuContextValue, useLayerRowMenu } from 'editor-kit/ui/panels'
import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'

/**
 * `blocks` is narrowed to ids that were valid at render, so specs needn't check that for display.
 * `node`, the row's own entry, is passed on unchecked.
 */
interface Situation extends LayerRowMenuContextValue {
  readonly engine: TrelvoEngine
  readonly trelvo: EditorObject
  readonly facade: EngineFacade
  readonly isOn: (feature: string) => boolean
  readonly may: (permission: RolePermission) => boolean
}

interface ItemSpec {
  readonly name: string
  readonly icon: string
  readonly label: TranslationKey
  readonly isShown: (situation: Situation) => boolean
  /**
   * Leaving this out means enabled; the button is disabled by an explicit false alone.
   */
  readonly isEnabled?: (situation: Situation) => boolean
  readonly run: (situation: Situation) => unknown
}

interface ItemProps {
  readonly spec: ItemSpec
}

const LayerMenuItem = followsDesign<ItemProps>(function LayerMenuItem({ engine, spec }) {
  const menu = useLayerRowMenu()
  const trelvo = useEditorSDK()
  const facade = useEngineFacade()
  const t = useTranslate()
  // Blocks can be destroyed while a menu still lists them, and asking the engine about such ids
  // must be avoided.
  const blocks = menu.blocks.filter((id) => engine.block.isValid(id))
  const situation: Situation = {
    ...menu,
    blocks,
    engine,
    trelvo,
    facade,
    // Specs give the id without its prefix: `isOn('page.add')` asks for `zv.zelvan.page.add`.
    isOn: (feature) => trelvo.feature.isEnabled(`zv.zelvan.${feature}`),
    may: (permission) => roleHasPermission(facade.roles.effectiveRole, permission),
  }
  // The empty list is ruled out before `isShown` is asked, so specs can count on at least one
  // block.
  if (blocks.length === 0 || !spec.isShown(situation)) return null
  return (
    <Menu.Item>
      <Button
        name={`layers-menu-${spec.name}`}
        variant="plain"
        icon={spec.icon}
        isDisabled={spec.isEnabled?.(situation) === false}
        onClick={() => {
          // The menu closes before the action starts. A promise that `run` returns isn't waited
          // for.
          menu.closePopover()
          void spec.run(situation)
        }}
      >
        {t(spec.label)}
      </Button>
    </Menu.Item>
  )
})

/**
 * Like `modeButton`, meant to be called while the module loads, so that the component type stays
 * the same between renders.
 */
const item = (spec: ItemSpec) => () => <LayerMenuItem spec={spec} />

/**
 * A single block that refuses the scope is enough for false. An empty list would give true, but
 * `LayerMenuItem` returns before that.
 */
const allAllow = ({ engine, blocks }: Situation, scope: string) =>
  blocks.every((id) => engine.block.isAllowedByScope(id, scope))

/**
 * `name` serves as the button's name and as the action's: 'bringForward' runs
 * `selection.bringForward`. `towards` names the edge of the stack at which the entry has nothing
 * left to do.
 */
const arrange = (name: string, icon: string, label: TranslationKey, towards: 'front' | 'back') =>
  item({
    name,
    icon,
    label,
    isShown: ({ isOn, node }) => isOn('position.arrange') && node.kind !== 'page',
    // One block that is locked in its page disables the entry for all, as does one without the
    // move scope.
    isEnabled: (situation) =>
      !situation.blocks.some((id) => isTransformLockedInPage(situation.engine, id)) &&
      allAllow(situation, 'layer/move') &&
      !isAtStackEdge(situation.engine, situation.blocks, towards),
    // No ids are passed on, unlike in duplicate and delete, which hand over `blocks`; the action
    // has to find its blocks itself.
    run: ({ trelvo }) => trelvo.actions.run(`selection.${name}`),
  })

const addPage = (name: 'addAbove' | 'addBelow') =>
  item({
    name: `page-add-${name === 'addAbove' ? 'above' : 'below'}`,
    icon: '@zelvan/Plus',
    label: `component.layerList.menu.page.${name}`,
    isShown: ({ isOn, may, node }) => may('editor/managePages') && isOn('page.add') && node.kind === 'page',
    // A page without a parent has no siblings, hence no position to insert at.
    isEnabled: ({ engine, node }) => engine.block.getParent(node.id) !== null,
    run({ engine: { block }, node, trelvo }) {
      const parent = block.getParent(node.id)
      // For a page at index 2, adding above passes 2 and adding below passes 3. Without a parent,
      // or if the page isn't among the children, the index is -1 and no action runs.
      const index = parent === null ? -1 : block.getChildren(parent).indexOf(node.id)
      return index >= 0 && trelvo.actions.run('page.add', { index: index + Number(name === 'addBelow') })
    },
  })

/** What the menu of a layer's row can hold, by ids without `zv.zelvan.layerList.menu.` */
export const layerMenuItems = {
  rename: item({
    name: 'rename',
    icon: '@zelvan/Rename',
    label: 'component.layerList.menu.rename',
    isShown: ({ isOn }) => isOn('layerList.rename'),
    run: ({ startRename }) => startRename(),
  }),
  duplicate: item({
    name: 'duplicate',
    icon: '@zelvan/Duplicate',
    label: 'common.duplicate',
    isShown: ({ isOn }) => isOn('duplicate'),
    isEnabled: (situation) => allAllow(situation, 'lifecycle/duplicate'),
    run: ({ facade, blocks }) => facade.duplicateBlocks(blocks),
  }),
  delete: item({
    name: 'delete',
    icon: '@zelvan/TrashBin',
    label: 'common.delete',
    isShown: ({ isOn }) => isOn('delete'),
    isEnabled: (situation) => allAllow(situation, 'lifecycle/destroy'),
    run({ engine, blocks, facade }) {
      // Checked again for each block, since destroying one can take its children along, and these
      // may come later in the list.
      for (const id of blocks) if (engine.block.isValid(id)) engine.block.destroy(id)
      // Runs once after the loop, when all groups that lost their content through it are known.
      dissolveEmptyGroups(engine)
      facade.getUIEventEmitter().emit('action.block.delete')
    },
  }),
  group: item({
    name: 'group',
    icon: '@zelvan/Group',
    label: 'action.group',
    // Needs two blocks or more, and the engine's consent to group exactly this set.
    isShown: ({ isOn, may, blocks, engine }) =>
      may('ui/group') && isOn('group.create') && blocks.length > 1 && engine.block.isGroupable(blocks),
    run: ({ trelvo }) => trelvo.actions.run('selection.group'),
  }),
  ungroup: item({
    name: 'ungroup',
    icon: '@zelvan/Ungroup',
    label: 'action.ungroup',
    // Goes by the row's own node, not by `blocks`, so the row has to be a group itself.
    isShown: ({ isOn, may, node }) => may('ui/group') && isOn('group.ungroup') && node.kind === 'group',
    run: ({ trelvo }) => trelvo.actions.run('selection.ungroup'),
  }),
  bringToFront: arrange('bringToFront', '@zelvan/LayerBringToFront', 'action.arrange.toFront', 'front'),
  bringForward: arrange('bringForward', '@zelvan/LayerBringForward', 'action.arrange.bringForward', 'front'),
  sendBackward: arrange('sendBackward', '@zelvan/LayerSendBackward', 'action.arrange.sendBackward', 'back'),
  sendToBack: arrange('sendToBack', '@zelvan/LayerSendToBack', 'action.arrange.toBack', 'back'),
  'page.addAbove': addPage('addAbove'),
  'page.addBelow': addPage('addBelow'),
}
