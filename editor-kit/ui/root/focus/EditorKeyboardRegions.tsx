/*
 * Connects the keyboard to the editor without rendering anything. Effects tie the engine's
 * shortcuts to the editor's container and keep "Select all" from the surrounding page. F6 and Alt
 * with a digit move the focus between regions; each such move passes the `isFree` check first and
 * then runs through `escaping`, so that a focus trap doesn't hold it back.
 */
import { isSelectAll } from 'editor-kit/api'
import { FocusTrap, getDeepActiveElement, isTextEntryElement, useKeyboardShortcuts } from 'editor-kit/ui/design-system'
import { useEditorContainer, useEngineFacade } from 'editor-kit/ui/editor-context'
import {
  cycleFocusRegion,
  focusRegionByName,
  originRegionOf,
  type RegionHandlers,
  useFeature,
  useFocusActions,
} from 'editor-kit/ui/frame'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { useCaughtFocus } from './useCaughtFocus'

const editorShortcutScopes = ['zv.zelvan.scope.editor', 'zv.zelvan.scope.videoTimeline']

/**
 * The place in the list gives the digit: `canvas` is Alt+1, `dock` Alt+6 and `canvasBarBottom`
 * Alt+8. `navigates` in the focus origin machine knows Digit1 to Digit8, so a longer list needs a
 * change there, too.
 */
const regionKeys = [
  ['canvas', 'Move focus to the canvas'],
  ['inspectorBar', 'Move focus to the inspector bar'],
  ['canvasMenu', 'Move focus to the canvas menu'],
  ['timeline', 'Move focus to the timeline'],
  ['navigationBar', 'Move focus to the navigation bar'],
  ['dock', 'Move focus to the dock'],
  ['canvasBarTop', 'Move focus to the canvas bar above the canvas'],
  ['canvasBarBottom', 'Move focus to the canvas bar below the canvas'],
] as const

/** Lets the keyboard go from region to region, and the engine's own shortcuts work within this editor. */
export const EditorKeyboardRegions = observer(function EditorKeyboardRegions() {
  const container = useEditorContainer()
  const { engine } = useEngineFacade()
  const focus = useFocusActions()
  const isEnabled = useFeature('zv.zelvan.keyboard.shortcuts')
  useCaughtFocus()

  useEffect(() => {
    const removeScopes = editorShortcutScopes.map((scope) => engine.shortcuts.addScope(scope))
    const removeRoot = engine.shortcuts.setRoot(container)
    return () => {
      removeRoot()
      for (const remove of removeScopes) remove()
    }
  }, [engine, container])
  // The feature governs the engine's shortcuts here; `isFree`, the condition of the region keys
  // below, doesn't ask for it.
  useEffect(() => engine.shortcuts.setEnabled(isEnabled), [engine, isEnabled])
  useEffect(() => keepSelectAll(container), [container])

  const handlers: RegionHandlers = {
    canvas() {
      focus.setActiveFocusRegion('canvas')
      const page = engine.scene.getCurrentPage()
      // With nothing selected, the current page is selected first, so that there is a selected
      // element to focus. Without a page, too, the selection stays empty.
      if (!engine.block.findAllSelected().length && page !== null) engine.block.select(page)
      focus.focusSelectedElement()
      // The answer is read from the element that has the focus now, so a request that came to
      // nothing isn't reported as a move.
      return originRegionOf(getDeepActiveElement()) === 'canvas'
    },
  }
  // The region keys rest while the focus is outside the editor, in a text entry, where the keys
  // belong to the text, or within a modal dialog, which the focus must not leave this way.
  const isFree = () => {
    const focused = getDeepActiveElement()
    const isInside = !!focused && container.contains(focused)
    return isInside && !isTextEntryElement(focused) && !focused.closest('[aria-modal="true"]')
  }
  const escaping = (move: () => unknown) => () => {
    // The callback given to `withFocusEscape` returns nothing itself, so the result of the move is
    // carried out through this variable.
    let hasMoved: unknown = false
    FocusTrap.withFocusEscape(() => {
      hasMoved = move()
    }, container)
    return hasMoved
  }
  useKeyboardShortcuts([
    {
      keys: 'F6',
      description: 'Move focus to the next editor region',
      when: isFree,
      run: escaping(() => cycleFocusRegion(container, 'forward', handlers)),
    },
    {
      keys: 'Shift+F6',
      description: 'Move focus to the previous editor region',
      when: isFree,
      run: escaping(() => cycleFocusRegion(container, 'backward', handlers)),
    },
    ...regionKeys.map(([region, description], index) => ({
      keys: `Alt+${index + 1}`,
      description,
      when: isFree,
      run: escaping(() => focusRegionByName(container, region, handlers)),
    })),
  ])
  return null
})

/** Where "Select all" selects nothing of the design, the browser would mark the texts of the page around the editor. */
function keepSelectAll(container: Element): () => void {
  const page = container.ownerDocument
  const keep = (event: KeyboardEvent) => {
    // The composed path still holds the container when the editor lies in a shadow tree, where a
    // listener on the document sees only the host as the target.
    const isHere = event.composedPath().includes(container)
    // In a text entry the browser's default stays, since there it selects the text of that field.
    if (isSelectAll(event) && isHere && !isTextEntryElement(getDeepActiveElement())) event.preventDefault()
  }
  page.addEventListener('keydown', keep)
  return () => page.removeEventListener('keydown', keep)
}
