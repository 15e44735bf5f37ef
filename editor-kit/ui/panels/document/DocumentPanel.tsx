/*
 * Builds the inspector panel for the design as a whole. DocumentPanel supplies the frame, with its
 * position and whether it can be closed; DocumentPanelContent picks the sections. What appears
 * depends on enabled features and on the scene's mode, so with everything switched off little more
 * than the frame remains.
 */
import { isLegacyVideoMode } from 'editor-kit/ui/design-rules'
import { Checkbox, isSmallViewport, SectionRow } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import {
  followsDesign,
  InspectorSection,
  inspectorPanelId,
  Panel,
  useLegacySceneModeChecks,
  usePanelFloating,
  usePanelPosition,
} from 'editor-kit/ui/frame'
import { useEngineStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { GridsAndGuidesControl, guidesFeatures, PrintSetup, printFeatures } from '../print'
import { ClipContent } from './ClipContent'
import { PageLayout, StackSpacingInput } from './PageLayout'
import { PageSummary } from './PageSummary'

/** What belongs to the whole design rather than to one of its elements. It takes the block inspector's place. */
export const DocumentPanel = observer(function DocumentPanel() {
  const t = useTranslate()
  const { ui } = useEditorSDK()
  // A small viewport puts the panel on the left and makes it closable in any view. Otherwise it
  // can be closed except in the advanced view.
  const isSmall = isSmallViewport()
  const position = usePanelPosition(inspectorPanelId)
  return (
    <Panel
      id="//zv.zelvan.panel/document"
      group="inspector"
      data-cy="document-panel"
      floating={usePanelFloating(inspectorPanelId)}
      panelPosition={isSmall ? 'left' : position}
      closable={ui.getView() !== 'advanced' || isSmall}
    >
      <Panel.Header>
        <Panel.Title>{t('document.title')}</Panel.Title>
      </Panel.Header>
      <Panel.Content>
        <DocumentPanelContent />
      </Panel.Content>
    </Panel>
  )
})

/**
 * followsDesign() hands in the engine, from which the scene is read on each render.
 */
export const DocumentPanelContent = followsDesign(function DocumentPanelContent({ engine: { scene } }) {
  const t = useTranslate()
  const trelvo = useEditorSDK()
  const hasLegacyChecks = useLegacySceneModeChecks()
  // Comes after the hooks, which have to run on every render, with or without a scene.
  if (scene.get() === null) return null
  // Adds the common prefix: "rulers" asks for "zv.zelvan.rulers".
  const isOn = (name: string) => trelvo.feature.isEnabled(`zv.zelvan.${name}`)
  // In legacy video mode, page layout, stack spacing and print are left out, whatever the features
  // say.
  const isPrintable = !isLegacyVideoMode(scene.getMode(), hasLegacyChecks)
  const guides = guidesFeatures(trelvo)
  return (
    <>
      {isOn('page.settings') && <PageSummary />}
      <InspectorSection>
        {isOn('page.resize') && <ClipContent />}
        {isPrintable && (
          <>
            <PageLayout />
            <StackSpacingInput />
          </>
        )}
      </InspectorSection>
      {isPrintable && printFeatures(trelvo).any && (
        <InspectorSection title={t('input.print')}>
          <PrintSetup.Control />
        </InspectorSection>
      )}
      {isOn('rulers') && <Rulers />}
      {(guides.grid || guides.safetyMargin) && (
        <InspectorSection title={t('input.guides')}>
          <GridsAndGuidesControl />
        </InspectorSection>
      )}
    </>
  )
})

/**
 * An observer of its own, so switching the rulers redraws this section and not the whole content,
 * which doesn't read showRulers. It may stand below its use because the module has finished
 * loading by the first render.
 */
const Rulers = observer(function Rulers() {
  const t = useTranslate()
  const store = useEngineStore()
  return (
    <InspectorSection title={t('input.rulers')}>
      <SectionRow>
        <Checkbox
          name="showRulers"
          label={t('input.rulers.show')}
          checked={store.showRulers}
          onChange={(isShown) => store.setShowRulers(isShown)}
        />
      </SectionRow>
    </InspectorSection>
  )
})
