import type { BlockId } from 'editor-kit/module'
import { isPageBlock } from 'editor-kit/ui/design-rules'
import { FocusTrap, getDeepActiveElement, isDocumentFocusIdle } from 'editor-kit/ui/design-system'
import { useEditorContainer, useEngineFacade } from 'editor-kit/ui/editor-context'
import { findClipFocusTarget, originRegionOf } from 'editor-kit/ui/frame'
import { documentFocusId, useEngineStore } from 'editor-kit/ui/stores'
import { useEffect } from 'react'
import { clipAround, clipElements, clipIdOf } from './clipElements'

interface Focused {
  readonly clip: BlockId
  /** The clip itself, or something on it or beside it. */
  readonly element: Element
  /** All clips in the order of the keyboard, for when this one is deleted. */
  readonly among: readonly BlockId[]
}

/** Keeps the keyboard on the clip that one works on: when that moves to another row, and on its neighbour when it is deleted. */
export function useKeptClipFocus(scrollContainer: HTMLElement | null): void {
  const facade = useEngineFacade()
  const { engine } = facade
  const editor = useEditorContainer()
  const store = useEngineStore()
  useEffect(() => {
    if (!scrollContainer) return
    const focus = (target: HTMLElement | null) => {
      if (target) FocusTrap.withFocusEscape(() => target.focus({ preventScroll: true }), scrollContainer)
      return target !== null
    }
    const removeResolver = store.registerFocusResolver('timeline', (id) => {
      const isTimed = id !== documentFocusId && engine.block.isValid(id) && engine.block.supportsDuration(id)
      if (!isTimed || isPageBlock(engine, id)) return false
      const isTaken = focus(findClipFocusTarget(scrollContainer, id))
      if (isTaken) store.clearFocusRequest()
      // Until a new clip is drawn the keyboard stays on the timeline, also if the canvas has something for it already.
      return isTaken || originRegionOf(getDeepActiveElement()) === 'timeline'
    })

    let focused: Focused | undefined
    const remember = (clip: BlockId, element: Element) => {
      focused = { clip, element, among: [...scrollContainer.querySelectorAll(clipElements)].map(clipIdOf) }
    }
    const noteFocus = ({ target }: FocusEvent) => {
      const element = target as Element
      const clip = clipAround(element)
      if (clip !== undefined) remember(clip, element)
      // Bars and menus work on the clip from which one has come there.
      else if (originRegionOf(target)) focused = undefined
    }
    const restore = () => {
      if (store.activeFocusRegion === 'timeline') store.retryPendingFocus()
      if (!focused) return
      const { clip, element, among } = focused
      const isThere = engine.block.isValid(clip)
      // Rows may have changed their places.
      if (isThere) remember(clip, element)
      if (!isDocumentFocusIdle()) return
      if (isThere) {
        // Whoever has left it by a press on the ground stays there.
        if (!element.isConnected) focus(findClipFocusTarget(scrollContainer, clip))
        return
      }
      const at = among.indexOf(clip)
      // Going back in history selects what was worked on then.
      const others = [...engine.block.findAllSelected(), ...among.slice(at + 1), ...among.slice(0, at).reverse()]
      const isFound = others.some((id) => engine.block.isValid(id) && focus(findClipFocusTarget(scrollContainer, id)))
      if (!isFound) focus(scrollContainer.closest('[data-shortcut-scope]'))
    }
    const removeListener = facade.getUndoManager().onHistoryChange((change) => {
      if (change === 'step' || !focused || store.activeFocusRegion !== 'timeline') return
      const selected = engine.block.findAllSelected()
      // The next key is meant for what is back, and selected, no longer for what the step before has asked for.
      store.requestFocus(selected.includes(focused.clip) ? undefined : selected[0])
    })
    const changes = new MutationObserver(restore)
    changes.observe(scrollContainer, { childList: true, subtree: true })
    editor.addEventListener('focusin', noteFocus)
    return () => {
      removeResolver()
      removeListener()
      changes.disconnect()
      editor.removeEventListener('focusin', noteFocus)
    }
  }, [scrollContainer, editor, facade, engine, store])
}
