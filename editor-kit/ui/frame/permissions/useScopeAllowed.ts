import type { BlockId } from 'editor-kit/module'
import { useEngineSelector } from 'editor-kit/ui/design-system'
import { useEngineFacade } from 'editor-kit/ui/editor-context'

/** Whether something may be done to a block, by default the first one selected. Without a block nothing may. */
export function useScopeAllowed(scope: string, id?: BlockId): boolean
export function useScopeAllowed(scopes: readonly string[], id?: BlockId): readonly boolean[]
export function useScopeAllowed(scopes: string | readonly string[], id?: BlockId): boolean | readonly boolean[] {
  return useEngineSelector(useEngineFacade().engine, ({ block }) => {
    const target = id ?? block.findAllSelected()[0]
    const isAllowed = (scope: string) => target !== undefined && block.isAllowedByScope(target, scope)
    return typeof scopes === 'string' ? isAllowed(scopes) : scopes.map(isAllowed)
  })
}
