/*
 * Answers true when a clip's menu would have nothing to offer, which ClipOptions uses to disable
 * its button. Duplicating, deleting, replacing and restacking are tried in turn, and the first one
 * that is possible settles the answer as false.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { hasMediaFill, isAudioBlock } from 'editor-kit/ui/design-rules'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { ClipContextMenuValue } from './ClipContextMenu'
import { canRestackClip } from './clipPlaces'

/** Whether the menu of a clip would hold nothing that the person may do. */
export function clipPermissions(
  { feature, engine }: EditorObject,
  place: Pick<ClipContextMenuValue, 'block' | 'clips' | 'tracks'>,
): boolean {
  const { block: api } = engine
  const { block } = place
  // Every listed feature must be enabled and the block must allow the scope; one without the other
  // isn't enough.
  const may = (scope: string, ...features: readonly string[]) =>
    features.every((id) => feature.isEnabled(`zv.zelvan.${id}`, { engine })) && api.isAllowedByScope(block, scope)
  // Content that can't be replaced ends this before any permission is asked. Otherwise either kind
  // of replacement will do.
  const mayReplace = () =>
    hasReplaceableContent(engine, block) &&
    (may('fill/change', 'replace', 'replace.fill') || may('fill/change', 'replace', 'replace.audio'))
  return !(
    may('lifecycle/duplicate', 'duplicate') ||
    may('lifecycle/destroy', 'delete') ||
    mayReplace() ||
    canRestackClip(engine, place, 'front') ||
    canRestackClip(engine, place, 'back')
  )
}

function hasReplaceableContent(engine: TrelvoEngine, id: ClipContextMenuValue['block']): boolean {
  return isAudioBlock(engine, id) || hasMediaFill(engine, id)
}
