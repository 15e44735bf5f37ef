import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isPageBlock } from 'editor-kit/ui/design-rules'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { type PlaceholderSetting, type PlaceholderSettingGroup, placeholderSettingGroups } from './placeholderSettings'

export interface ShownSettingGroup extends Omit<PlaceholderSettingGroup, 'settings'> {
  readonly settings: readonly PlaceholderSetting[]
}

/** The settings that there are for a block, in their groups. A group may have none left. */
export function shownPlaceholderSettings({ engine, feature }: EditorObject, block: BlockId): ShownSettingGroup[] {
  const isOn = (part: { readonly feature: string }) =>
    feature.isEnabled(`zv.zelvan.placeholder.${part.feature}`, { engine })
  return placeholderSettingGroups
    .filter((group) => isOn(group) && (group.appliesTo?.(engine, block) ?? true))
    .map((group) => ({ ...group, settings: group.settings(engine, block).filter(isOn) }))
}

export function countPlaceholderSettings(
  block: BlockId,
  trelvo: EditorObject,
): { readonly active: number; readonly total: number } {
  const { block: api } = trelvo.engine
  if (!api.isValid(block)) return { active: 0, total: 0 }
  const settings = shownPlaceholderSettings(trelvo, block).flatMap((group) => group.settings)
  return { active: settings.filter((setting) => setting.get(api, block)).length, total: settings.length }
}

/**
 * Makes a block a placeholder as long as one of its settings is on, and no longer. Pages are filled in together: all of them are
 * looked at. Gives the name of the undo step.
 */
export function syncPlaceholderEnabled(trelvo: EditorObject, block: BlockId): string {
  const { engine } = trelvo
  const wasPlaceholder = engine.block.isPlaceholderEnabled(block)
  const isPage = isPageBlock(engine, block)
  for (const each of isPage ? engine.scene.getPages() : [block]) syncOne(engine, trelvo, each)
  const isPlaceholder = engine.block.isPlaceholderEnabled(block)
  if (wasPlaceholder === isPlaceholder) return 'action.placeholder.change'
  return isPlaceholder ? 'action.placeholder.create' : 'action.placeholder.remove'
}

function syncOne({ block: api }: TrelvoEngine, trelvo: EditorObject, block: BlockId): void {
  const isAnyOn = countPlaceholderSettings(block, trelvo).active > 0
  if (isAnyOn !== api.isPlaceholderEnabled(block)) api.setPlaceholderEnabled(block, isAnyOn)
  // Nobody else could reach it.
  if (isAnyOn !== api.isScopeEnabled(block, 'editor/select')) api.setScopeEnabled(block, 'editor/select', isAnyOn)
}
