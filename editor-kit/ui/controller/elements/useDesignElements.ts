import type { BlockId } from 'editor-kit/module'
import { type DesignElement, useEngineFacade } from 'editor-kit/ui/editor-context'
import { reaction } from 'mobx'
import { useEffect, useState } from 'react'

/** Changes after which another set of elements can be reached. */
const decisive: readonly unknown[] = ['ozm/scene/Parent', 'ozm/designblocks/DisableSelectionTag']

/** Everything that the design is made of, for those who can't see the canvas. */
export function useDesignElements(): readonly DesignElement[] {
  const facade = useEngineFacade()
  const [elements, setElements] = useState<readonly DesignElement[]>([])

  useEffect(() => {
    let latestRead = 0
    const isValid = (id: BlockId) => facade.engine.block.isValid(id)
    const read = async () => {
      const turn = ++latestRead
      const all = await facade.getAllDesignElements()
      if (turn === latestRead) setElements(all.filter(({ id }) => isValid(id)))
    }
    const refresh = () => void read().catch((error) => console.error(error))
    refresh()
    let isFirst = true
    const endings = [
      facade.getDesignElementLifecycleEmitter().addGlobalListener((events) => {
        // Whatever a redo brings back has its place from the start, so nothing tells of a new parent.
        const matters = events.some(
          ({ options }) =>
            options?.lifecycleEvent !== 'DesignBlockUpdatedEvent' || decisive.includes(options.componentType),
        )
        if (isFirst || matters) refresh()
        isFirst = false
      }),
      facade.getUIEventEmitter().on('element.group.change', refresh),
      reaction(() => facade.roles.effectiveRole, refresh),
    ]
    return () => {
      latestRead = -1
      for (const end of endings) end()
    }
  }, [facade])
  return elements
}
