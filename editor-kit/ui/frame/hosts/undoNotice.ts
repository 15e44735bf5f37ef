import type { Translate } from 'editor-kit/ui/translations'

const undoRedoLabelPattern = /^(?:(?<action>undo|redo)\.)?(?<key>.*)/

/** What the engine reports of its history, in two parts. */
export function splitHistoryLabel(label: string): { readonly action?: 'undo' | 'redo'; readonly key: string } {
  const { action, key = '' } = undoRedoLabelPattern.exec(label)?.groups ?? {}
  return { action: action as 'undo' | 'redo' | undefined, key }
}

/** "Undo: Move element"; empty when there is nothing to say. */
export function undoNoticeText(label: string, t: Translate): string {
  const { action, key } = splitHistoryLabel(label)
  const what = t([`${key}.description`, key], { defaultValue: '' })
  return [action && t(`notification.${action}`), what].filter(Boolean).join(': ')
}
