import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { getShownTimeRange } from 'editor-kit/ui/clips'
import { isPageBlock } from 'editor-kit/ui/design-rules'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { useEditMode, useLegacySceneModeChecks, useModePanel } from 'editor-kit/ui/frame'
import { useEffect } from 'react'
import { cropPanelId } from './cropSubject'

/** Cropping on the canvas and the panel for it begin and end together. To be called by a part that follows the stores. */
export function useCropMode(engine: TrelvoEngine, block: BlockId): void {
  const { feature } = useEditorSDK()
  const isCropping = useEditMode() === 'Crop'
  const opensItself = feature.isEnabled('zv.zelvan.crop.panel.autoOpen', { engine })
  useModePanel({ mode: 'Crop', panelId: cropPanelId, opensItself, endsItself: opensItself })
  useFrameHandles(engine, block, isCropping)
  useShownMoment(engine, block, isCropping)
}

/** Pages get handles only while they are what is cropped. */
function useFrameHandles(engine: TrelvoEngine, block: BlockId, isCropping: boolean): void {
  const { block: api, editor } = engine
  useEffect(() => {
    if (!isCropping) return
    const usual = editor.getSettingBool('page/allowResizeInteraction')
    editor.setSettingBool('page/allowResizeInteraction', api.isValid(block) && isPageBlock(engine, block))
    return () => editor.setSettingBool('page/allowResizeInteraction', usual)
  }, [engine, api, editor, block, isCropping])
}

/** In a film, one sees what is cropped. */
function useShownMoment(engine: TrelvoEngine, block: BlockId, isCropping: boolean): void {
  const { block: api, scene } = engine
  const facade = useEngineFacade()
  const isStill = useLegacySceneModeChecks() && scene.getMode() === 'Design'
  useEffect(() => {
    const page = facade.getActivePageTracker().activePage
    if (!isCropping || isStill || page == null || !api.isValid(block) || !api.supportsPlaybackTime(page)) return
    const { start, end } = getShownTimeRange(engine, block)
    const time = api.getPlaybackTime(page)
    if (time < start || time >= end) api.setPlaybackTime(page, start)
  }, [engine, api, facade, block, isCropping, isStill])
}
