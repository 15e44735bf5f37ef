import type { BlockId } from 'editor-kit/module'
import { isAtStackEdge } from 'editor-kit/ui/design-rules'
import { useEngineSelector } from 'editor-kit/ui/design-system'
import { useEngineFacade } from 'editor-kit/ui/editor-context'

/** Whether a block lies before or behind all others of its kind. */
export const useStackEdge = (block: BlockId | undefined) =>
  useEngineSelector(useEngineFacade().engine, (engine) => ({
    isTopmost: block !== undefined && isAtStackEdge(engine, [block], 'front'),
    isBottommost: block !== undefined && isAtStackEdge(engine, [block], 'back'),
  }))
