/*
 * Runs one focus origin machine for each pair of root and engine, and offers the children a
 * function that brings the focus back. That function reads the machine's snapshot only when it is
 * called, so changes of the origin cause no render.
 */
import { FocusTrap, getDeepActiveElement, KeyboardCommitContext } from 'editor-kit/ui/design-system'
import { useEditorContainer, useEngineFacade } from 'editor-kit/ui/editor-context'
import { originRegionOf } from 'editor-kit/ui/frame'
import { useEngineStore } from 'editor-kit/ui/stores'
import { type ReactNode, useCallback, useEffect, useRef } from 'react'
import { type Actor, createActor } from 'xstate'
import { focusOriginMachine } from './focusOriginMachine'

/** Gives the focus back to where the selection was made when a field is left by key; while a text is written, to the text. */
export function FocusOriginProvider({ children }: { readonly children?: ReactNode }) {
  const root = useEditorContainer()
  const { engine } = useEngineFacade()
  const store = useEngineStore()
  const actor = useRef<Actor<typeof focusOriginMachine>>(undefined)
  useEffect(() => {
    actor.current = createActor(focusOriginMachine, { input: { root, engine } }).start()
    return () => void actor.current?.stop()
  }, [root, engine])

  const returnFocus = useCallback(() => {
    if (engine.editor.getEditMode() === 'Text') return FocusTrap.withFocusEscape(() => engine._focusTextInput(), root)
    const origin = actor.current?.getSnapshot().context.origin
    // Without a known origin the focus stays where it is.
    if (!origin) return
    FocusTrap.withFocusEscape(() => {
      store.setActiveFocusRegion(origin)
      store.requestFocus(engine.block.findAllSelected()[0])
      // The region was made active before the focus was requested. If the focus hasn't arrived
      // there, that is taken back, or the store would name a region that doesn't have it.
      if (originRegionOf(getDeepActiveElement()) !== origin) store.clearActiveFocusRegion()
    }, root)
  }, [store, engine, root])
  return <KeyboardCommitContext value={returnFocus}>{children}</KeyboardCommitContext>
}
