import type { BlockId } from 'editor-kit/module'
import { FocusTrap, isDocumentFocusIdle } from 'editor-kit/ui/design-system'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { findClipFocusTarget } from 'editor-kit/ui/frame'
import { documentFocusId, useEngineStore } from 'editor-kit/ui/stores'
import { useEffect } from 'react'
import { clipElements, clipIdOf } from './clipElements'

interface Focused {
  readonly clip: BlockId
  /** All clips in the order of the keyboard, for when this one is deleted. */
  readonly among: readonly BlockId[]
}

/** Keeps the keyboard on the clip that one works on: when that moves to another row, and on its neighbour when it is deleted. */
export function useKeptClipFocus(scrollContainer: HTMLElement | null): void {
  const facade = useEngineFacade()
  const { engine } = facade
  const store = useEngineStore()
  useEffect(() => {
    if (!scrollContainer) return
    const focus = (target: HTMLElement | null) => {
      if (target) FocusTrap.withFocusEscape(() => target.focus({ preventScroll: true }), scrollContainer)
      return target !== null
    }
    const removeResolver = store.registerFocusResolver('timeline', (id) => {
      const isClip = id !== documentFocusId && engine.block.isValid(id) && engine.block.supportsDuration(id)
      const isTaken = isClip && focus(findClipFocusTarget(scrollContainer, id))
      if (isTaken) store.clearFocusRequest()
      return isTaken
    })

    let focused: Focused | undefined
    const remember = (clip: BlockId) => {
      focused = { clip, among: [...scrollContainer.querySelectorAll(clipElements)].map(clipIdOf) }
    }
    const noteFocus = ({ target }: FocusEvent) => {
      const clip = (target as Element).closest(clipElements)
      if (clip) remember(clipIdOf(clip))
      else focused = undefined
    }
    const restore = (changes: readonly MutationRecord[]) => {
      if (!focused) return
      const { clip, among } = focused
      const isThere = engine.block.isValid(clip)
      // Rows may have changed their places.
      if (isThere) remember(clip)
      if (!isDocumentFocusIdle()) return
      if (isThere) {
        const target = findClipFocusTarget(scrollContainer, clip)
        const isNew = changes.some(({ addedNodes }) => [...addedNodes].some((node) => node.contains(target)))
        if (target && isNew) focus(target)
        return
      }
      const at = among.indexOf(clip)
      // Going back in history selects what was worked on then.
      const others = [...engine.block.findAllSelected(), ...among.slice(at + 1), ...among.slice(0, at).reverse()]
      const isFound = others.some((id) => engine.block.isValid(id) && focus(findClipFocusTarget(scrollContainer, id)))
      if (!isFound) focus(scrollContainer.closest('[data-shortcut-scope]'))
    }
    const removeListener = facade.getUndoManager().onHistoryChange((change) => {
      const selected = engine.block.findAllSelected()
      const hasMovedOn = focused && engine.block.isValid(focused.clip) && !selected.includes(focused.clip)
      // The next key is meant for what is back, and selected.
      if (change !== 'step' && hasMovedOn && selected.length > 0) store.requestFocus(selected[0])
    })
    const changes = new MutationObserver(restore)
    changes.observe(scrollContainer, { childList: true, subtree: true })
    scrollContainer.addEventListener('focusin', noteFocus)
    return () => {
      removeResolver()
      removeListener()
      changes.disconnect()
      scrollContainer.removeEventListener('focusin', noteFocus)
    }
  }, [scrollContainer, facade, engine, store])
}
