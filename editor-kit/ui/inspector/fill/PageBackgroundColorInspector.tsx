/*
 * Edits the colour or gradient of the active page's background, whatever is selected. activePage
 * finds the page, and inspectorFamily joins that to a compact control and a panel. Both take their
 * state from usePageColor, which is useFillColor with the feature answers replaced, so a change in
 * either goes straight to the page's fill in the engine.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import {
  type BlockSubject,
  type ControlProps,
  type FindSubject,
  followsDesign,
  inspectorFamily,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { ColorControl, type ColorPropertyState, ColorSubInspector } from '../color'
import { kindOfFill } from './changeFillType'
import { readFill } from './fillProperties'
import { useFillColor } from './useFillColor'

const panelId = '//zv.zelvan.panel/inspector/background/color'

/**
 * There is no subject without an active page, or while its fill is an image or a video. A gradient
 * passes, because kindOfFill answers 'color' for it too.
 */
const activePage: FindSubject<BlockSubject> = ({ engine, facade }) => {
  const page = facade.getActivePageTracker().activePage
  if (page === null) return undefined
  const fill = readFill(engine.block, page)
  return fill && kindOfFill(fill.type) === 'color' ? { block: page } : undefined
}

/** The features of fills are about the selection, which the page needn't be. */
const usePageColor = (engine: TrelvoEngine, page: BlockSubject['block']): ColorPropertyState => ({
  ...useFillColor(engine, page),
  isAllowedByFeature: true,
  showPicker: true,
  includeAlpha: true,
  showLibrary: true,
})

/** The background of the page that one works on, whatever is selected. */
export const PageBackgroundColorInspector = inspectorFamily({
  findSubject: activePage,
  scope: 'fill/change',
  Control: followsDesign<BlockSubject & ControlProps>(function PageBackgroundColorControl({
    engine,
    block,
    ...control
  }) {
    // The spread comes first, so the props written out below win over any of the same name in
    // control.
    return (
      <ColorControl
        {...control}
        panelId={panelId}
        name="page-background-color"
        data-cy="page-background"
        label="property.backgroundColor.color"
        description="property.backgroundColor.description"
        state={{ ...usePageColor(engine, block), colorMode: undefined }}
      />
    )
  }),
  PanelContent: followsDesign<BlockSubject>(function PageBackgroundColorPanelContent({ engine, block }) {
    const t = useTranslate()
    // As usePageColor fixes isAllowedByFeature to true, the scope is what can still lock this
    // panel.
    const state = usePageColor(engine, block)
    return (
      <ColorSubInspector
        title={t('property.backgroundColor.color')}
        data-cy="page-background"
        state={state}
        isDisabled={!state.isAllowedByScope}
      />
    )
  }),
  panel: { id: panelId, 'data-cy': 'page-background-subinspector-panel' },
})
