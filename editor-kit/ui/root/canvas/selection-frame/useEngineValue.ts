import { useStableCallback } from 'basics/react'
import { type EngineFacade, useEngineFacade } from 'editor-kit/ui/editor-context'
import { useEffect, useLayoutEffect } from 'react'

/**
 * Shows a value that is read again when the selection or one component of it or of the scene changes, and with each step of the
 * history. It is told right after the engine has drawn, to be shown with the same picture: nothing is rendered for it. What else
 * changes it is followed as a render would.
 */
export function useEngineValue<Value>(
  componentType: string,
  getter: (facade: EngineFacade) => Value,
  show: (value: Value) => void,
): void {
  const facade = useEngineFacade()
  const read = useStableCallback(() => show(getter(facade)))
  useLayoutEffect(read)
  useEffect(() => {
    const { block, scene, editor } = facade.engine
    const firstSelected = () => block.findAllSelected()[0]
    const typeOf = (id: number | undefined) => (id !== undefined && block.isValid(id) ? block.getType(id) : '')
    const firstType = typeOf(firstSelected())
    const reaction = facade.engine.reactor.createReaction(componentType)
    const follow = () => reaction.track(read)
    follow()
    const endings = [
      reaction.subscribe(follow),
      () => reaction.dispose(),
      block.onSelectionChanged(read),
      facade.getDesignElementLifecycleEmitter().addGlobalListener((events) => {
        const concerned = [firstSelected(), scene.get()]
        const hasChanged = events.some(
          ({ event, options }) =>
            concerned.includes(event) &&
            options?.componentType === componentType &&
            options.lifecycleEvent !== 'DesignBlockRemovedEvent',
        )
        if (hasChanged) read()
      }),
      editor.onHistoryUpdatedWithKind(() => {
        const selected = firstSelected()
        if (selected !== undefined && typeOf(selected) === firstType) read()
      }),
    ]
    return () => {
      for (const end of endings) end()
    }
  }, [facade, componentType, read])
}
