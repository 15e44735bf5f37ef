/*
 * Groups, ungroups, deletes, duplicates and selects blocks. Commands that can pull blocks out of
 * groups note those groups first, then change the design, then have the emptied ones collapsed if
 * the timeline feature is on. Their events come last, when the design has its new shape.
 */
import type { BlockId } from 'editor-kit/module'
import { collapseEmptyGroups, refitEnclosingGroups } from 'editor-kit/ui/clips'
import { isGroupBlock, isTrackBlock } from 'editor-kit/ui/design-rules'
import type { EditingHost } from '../EditingHost'

const timelineFeature = 'zv.zelvan.video.timeline'

/** What a person does to the selected blocks as a whole. */
export function selectionActions({ facade, isFeatureEnabled }: EditingHost) {
  const { engine } = facade
  const { block, editor, scene } = engine
  const ui = facade.getUIEventEmitter()
  const allAllow = (ids: readonly BlockId[], scope: string) => ids.every((id) => block.isAllowedByScope(id, scope))

  // Each parent comes once, however many of the ids it holds, and parents that are not groups are
  // dropped.
  const groupsAround = (ids: readonly BlockId[]): BlockId[] => {
    const parents = ids.map((id) => block.getParent(id)).filter((parent) => parent !== null)
    return [...new Set(parents)].filter((parent) => isGroupBlock(engine, parent))
  }
  /** The clips of a track stand for it; a group stands for its children. */
  const standingIn = (parent: BlockId): BlockId[] =>
    block.getChildren(parent).flatMap((child) => (isTrackBlock(engine, child) ? standingIn(child) : [child]))

  return {
    'selection.group'() {
      const selected = block.findAllSelected()
      if (selected.length < 2) return
      // Read before grouping, since the blocks have the new group as their parent afterwards.
      const former = groupsAround(selected)
      const group = block.group(selected)
      if (isFeatureEnabled(timelineFeature)) {
        collapseEmptyGroups(engine, former)
        refitEnclosingGroups(engine, group)
      }
      block.select(group)
      facade.requestFocus(group)
      ui.emit('action.group')
    },

    'selection.ungroup'() {
      for (const selected of block.findAllSelected())
        if (block.isValid(selected) && isGroupBlock(engine, selected)) facade.ungroupBlocks(selected)
    },

    'selection.delete'() {
      const selected = block.findAllSelected()
      // One block that may not be destroyed holds back the whole deletion. An empty selection
      // would pass `every`, hence the check of its length.
      const isAllowed = allAllow(selected, 'lifecycle/destroy') && isFeatureEnabled('zv.zelvan.delete')
      if (selected.length === 0 || !isAllowed) return
      // Has to precede the loop, after which the blocks are gone and their parents can't be looked
      // up.
      const former = groupsAround(selected)
      // One may have gone with another that held it.
      for (const id of selected) if (block.isValid(id)) block.destroy(id)
      if (isFeatureEnabled(timelineFeature)) collapseEmptyGroups(engine, former)
      ui.emit('action.block.delete', { elements: selected })
    },

    'selection.duplicate'() {
      const selected = block.findAllSelected()
      if (selected.length > 0 && allAllow(selected, 'lifecycle/duplicate')) facade.duplicateBlocks(selected)
    },

    'selection.all'() {
      // Of two pages in sight, the one that is worked on.
      const page = facade.getPageManager().getSelectedOrCurrentPage() ?? scene.getPages()[0]
      if (page === undefined) return
      // The page itself leaves the selection, which could otherwise hold it beside its own blocks.
      block.setSelected(page, false)
      // A page with a track of two clips and one text yields three blocks to select, and the track
      // is not among them.
      for (const id of standingIn(page))
        if (editor.isSelectionEnabled(id) && block.isAllowedByScope(id, 'editor/select')) block.setSelected(id, true)
    },

    'selection.parentOrDeselect': () => facade.selectParentOrDeselectAll(),
  }
}
