import { getDeepActiveElement, useKeyboardShortcuts } from 'editor-kit/ui/design-system'
import { useEditorEngine } from 'editor-kit/ui/editor-context'

/** As on the canvas: arrows move, with the command key they change the length. */
const keys = [
  ['ArrowLeft', 'timeline.clip.moveEarlier', 'Move the selected clips earlier'],
  ['ArrowRight', 'timeline.clip.moveLater', 'Move the selected clips later'],
  ['Shift+ArrowLeft', 'timeline.clip.moveEarlierExtended', 'Move the selected clips earlier by a second'],
  ['Shift+ArrowRight', 'timeline.clip.moveLaterExtended', 'Move the selected clips later by a second'],
  ['Alt+ArrowLeft', 'timeline.clip.insertPushEarlier', 'Move the selected clips before their neighbours'],
  ['Alt+ArrowRight', 'timeline.clip.insertPushLater', 'Move the selected clips behind their neighbours'],
  ['ArrowUp', 'timeline.clip.moveToTrackAbove', 'Move the selected clips to the row above'],
  ['ArrowDown', 'timeline.clip.moveToTrackBelow', 'Move the selected clips to the row below'],
  ['Shift+ArrowUp', 'timeline.clip.newTrackAbove', 'Move the selected clips to new rows above'],
  ['Shift+ArrowDown', 'timeline.clip.newTrackBelow', 'Move the selected clips to new rows below'],
  ['Mod+ArrowLeft', 'trim.moveOutEarlier', 'Let the selected clips end earlier'],
  ['Mod+ArrowRight', 'trim.moveOutLater', 'Let the selected clips end later'],
  ['Mod+Shift+ArrowLeft', 'trim.moveInEarlier', 'Let the selected clips begin earlier'],
  ['Mod+Shift+ArrowRight', 'trim.moveInLater', 'Let the selected clips begin later'],
] as const

/** Clips that are pressed leave the focus to the timeline around them. Its other parts have keys of their own. */
const places = '[data-clip-focus-target], [data-shortcut-scope="zv.zelvan.scope.videoTimeline"]'

/** What keys do with the selected clips. */
export function useClipKeys(): void {
  const { block } = useEditorEngine()
  const when = () => block.findAllSelected().length > 0 && Boolean(getDeepActiveElement()?.matches(places))
  useKeyboardShortcuts(keys.map(([keys, run, description]) => ({ keys, run, description, when })))
}
