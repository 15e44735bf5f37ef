import { useEngineSelector } from 'editor-kit/ui/design-system'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { type AreaId, type HashedOrder, useUserInterfaceStore } from 'editor-kit/ui/stores'

export const useEditMode = (): string =>
  useEngineSelector(useEngineFacade().engine, ({ editor }) => editor.getEditMode())

/** What an area shows in the current edit mode. To be read by an observer. */
export function useAreaOrder(area: AreaId, at?: string): HashedOrder {
  const { orders } = useUserInterfaceStore()
  return orders.get(area, { at, when: { editMode: useEditMode() } })
}
