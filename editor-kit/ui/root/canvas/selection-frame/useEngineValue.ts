import { type EngineFacade, useEngineFacade } from 'editor-kit/ui/editor-context'
import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { flushSync } from 'react-dom'

/** A value that is read again when the selection or one component of it or of the scene changes, and with each step of the history. */
export function useEngineValue<Value>(componentType: string, getter: (facade: EngineFacade) => Value): Value {
  const facade = useEngineFacade()
  const [value, setValue] = useState(() => getter(facade))
  const latest = useRef({ componentType, getter })
  useLayoutEffect(() => {
    latest.current = { componentType, getter }
  })
  useEffect(() => {
    const { block, scene, editor } = facade.engine
    const firstSelected = () => block.findAllSelected()[0]
    const typeOf = (id: number | undefined) => (id !== undefined && block.isValid(id) ? block.getType(id) : '')
    const read = () => setValue(() => latest.current.getter(facade))
    const firstType = typeOf(firstSelected())
    const endings = [
      block.onSelectionChanged(read),
      facade.getDesignElementLifecycleEmitter().addGlobalListener((events) => {
        const concerned = [firstSelected(), scene.get()]
        const hasChanged = events.some(
          ({ event, options }) =>
            concerned.includes(event) &&
            options?.componentType === latest.current.componentType &&
            options.lifecycleEvent !== 'DesignBlockRemovedEvent',
        )
        // Told right after the engine has drawn: shown with the same picture, and not with the next.
        if (hasChanged) flushSync(read)
      }),
      editor.onHistoryUpdatedWithKind(() => {
        const selected = firstSelected()
        if (selected !== undefined && typeOf(selected) === firstType) read()
      }),
    ]
    return () => {
      for (const end of endings) end()
    }
  }, [facade])
  return value
}
