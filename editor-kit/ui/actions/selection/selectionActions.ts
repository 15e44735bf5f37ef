import type { BlockId } from 'editor-kit/module'
import { removeEmptyTracks } from 'editor-kit/ui/design-rules'
import type { ActionHost } from './ActionHost'

const groupType = '//zv.zelvan.ozm/group'
const trackType = '//zv.zelvan.ozm/track'
const pageType = '//zv.zelvan.ozm/page'

const timelineFeature = 'zv.zelvan.video.timeline'

/** What a person does to the selected blocks as a whole. */
export function selectionActions(host: ActionHost): Readonly<Record<string, () => unknown>> {
  const { engine } = host
  const { block, scene } = engine
  const parentOf = (id: BlockId): BlockId | undefined => block.getParent(id) ?? undefined
  const isGroup = (id: BlockId) => block.isValid(id) && block.getType(id) === groupType
  const groupsAround = (ids: readonly BlockId[]): BlockId[] => [
    ...new Set(ids.flatMap((id) => parentOf(id) ?? []).filter(isGroup)),
  ]

  const ungroup = (group: BlockId) => {
    const children = block.getChildren(group)
    block.ungroup(group)
    removeEmptyTracks(engine)
    for (const child of children) block.setSelected(child, true)
    const pageId = children[0] === undefined ? undefined : pageOf(children[0])
    if (pageId !== undefined) engine.actions.run('scroll.toPage', { pageId, animate: true }).catch(() => {})
    host.emit('action.ungroup')
  }
  const pageOf = (id: BlockId): BlockId | undefined => {
    const parent = parentOf(id)
    return parent === undefined || block.getType(parent) === pageType ? parent : pageOf(parent)
  }
  /** The clips of a track stand for it; a group stands for its children. */
  const standingIn = (parent: BlockId): BlockId[] =>
    block.getChildren(parent).flatMap((child) => (block.getType(child) === trackType ? standingIn(child) : [child]))

  return {
    'selection.group'() {
      const selected = block.findAllSelected()
      if (selected.length < 2) return
      const former = groupsAround(selected)
      const group = block.group(selected)
      if (host.isFeatureEnabled(timelineFeature)) {
        host.groupTimes.dissolveEmptied(former)
        host.groupTimes.refitAround(group)
      }
      block.select(group)
      host.requestFocus(group)
      host.emit('action.group')
    },

    'selection.ungroup'() {
      for (const selected of block.findAllSelected()) if (isGroup(selected)) ungroup(selected)
    },

    'selection.delete'() {
      const selected = block.findAllSelected()
      const isAllowed = selected.every((id) => block.isAllowedByScope(id, 'lifecycle/destroy'))
      if (selected.length === 0 || !isAllowed || !host.isFeatureEnabled('zv.zelvan.delete')) return
      const former = groupsAround(selected)
      // One may have gone with another that held it.
      for (const id of selected) if (block.isValid(id)) block.destroy(id)
      if (host.isFeatureEnabled(timelineFeature)) host.groupTimes.dissolveEmptied(former)
      host.emit('action.block.delete', { elements: selected })
    },

    'selection.duplicate'() {
      const selected = block.findAllSelected()
      if (selected.length > 0) host.duplicateBlocks(selected)
    },

    'selection.all'() {
      const page = scene.getCurrentPage() ?? scene.getPages()[0]
      if (page === undefined) return
      block.setSelected(page, false)
      for (const id of standingIn(page)) if (engine.editor.isSelectionEnabled(id)) block.setSelected(id, true)
    },

    'selection.parentOrDeselect'() {
      const selected = block.findAllSelected()
      const parent = selected[0] === undefined ? undefined : parentOf(selected[0])
      if (parent === undefined) return
      if (isGroup(parent) && block.isAllowedByScope(parent, 'editor/select')) {
        block.select(parent)
        host.requestFocus(parent)
        return
      }
      for (const id of selected) block.setSelected(id, false)
      host.requestFocus(-1)
    },
  }
}
