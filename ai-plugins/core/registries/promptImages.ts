import type { EditorObject } from 'editor-kit/ui/editor-context'
import { windowStore } from './windowStore'

/** Where the prompt field of a provider keeps the addresses of its pictures. */
interface PromptImageSlot {
  /** Key of the interface's global state. */
  readonly stateId: string
  readonly maxCount: number
  /** Otherwise the state holds one address as it is. */
  readonly isList: boolean
}

/** The slots by the ids of their providers. Prompt fields enter theirs, quick actions put pictures into them. */
export const promptImageEntries = (): Map<string, PromptImageSlot> =>
  windowStore('__zelvan_ai_prompt_image_entries__', () => new Map())

function readPromptImages({ ui }: EditorObject, { stateId }: PromptImageSlot): readonly string[] {
  const attached = ui.experimental.getGlobalStateValue<string | readonly string[]>(stateId)
  return attached ? [attached].flat() : []
}

export function canAddPromptImage(trelvo: EditorObject, providerId: string): boolean {
  const slot = promptImageEntries().get(providerId)
  return !!slot && readPromptImages(trelvo, slot).length < slot.maxCount
}

/** Answers whether the picture is attached now. */
export function addPromptImage(trelvo: EditorObject, providerId: string, uri: string): boolean {
  const slot = promptImageEntries().get(providerId)
  if (!slot) return false
  const attached = readPromptImages(trelvo, slot)
  if (attached.includes(uri)) return true
  if (attached.length >= slot.maxCount) return false
  const all = [...attached, uri]
  trelvo.ui.experimental.setGlobalStateValue(slot.stateId, slot.isList ? all : all[0])
  return true
}
