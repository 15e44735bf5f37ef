import { useEngineSelector } from 'editor-kit/ui/design-system'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'

/** Whether a feature is on. Its rules may ask the engine, whose changes are followed. To be read by an observer. */
export function useFeature(id: string): boolean {
  const { feature } = useEditorSDK()
  return useEngineSelector(useEngineFacade().engine, (engine) => feature.isEnabled(id, { engine }))
}
