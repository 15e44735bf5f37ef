import { AnimationSubInspector, CaptionPanel, TransitionSubInspector, TrimInspector } from 'editor-kit/ui/clip-controls'
import {
  ContainerSizeProvider,
  classNames,
  ErrorBoundary,
  isSmallViewport,
  StepAnnouncementContext,
} from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import {
  CustomPanels,
  Dialogs,
  EditorDock,
  InspectorBar,
  NavigationBar,
  Notifications,
  PanelPortalContainer,
  RegisteredPanels,
  ShortcutScope,
  useRolePermission,
} from 'editor-kit/ui/frame'
import { InspectorPanel, SubInspectorPanels } from 'editor-kit/ui/inspector'
import { AssetLibraryPanel, ReplacePanel, UploadModal } from 'editor-kit/ui/library'
import {
  DocumentPanel,
  DocumentPanelContent,
  FeatureManagerPanel,
  GridsAndGuidesControl,
  GridsAndGuidesPanel,
  LayersPanelContainer,
  PageResizeInspector,
  PrintSetup,
  SettingsPanel,
} from 'editor-kit/ui/panels'
import { useConfigurationStore, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { VideoTimelineRoot } from 'editor-kit/ui/timeline'
import { observer } from 'mobx-react-lite'
import type { CSSProperties } from 'react'
import { CanvasSizer } from '../canvas/CanvasSizer'
import styles from './Editor.module.css'
import { LiveAnnouncer } from './LiveAnnouncer'

const inspectorNeighbours = {
  DocumentSettings: DocumentPanelContent,
  PageResizeControl: PageResizeInspector.Control,
  GridsAndGuidesControl,
}

/** Everything around and over the canvas. Where nothing stands, presses go through to it. */
export const EditorLayout = observer(function EditorLayout() {
  const { hideUserInterface } = useConfigurationStore()
  const { navigationBarPosition, notices, panelReachRight } = useUserInterfaceStore()
  const { feature } = useEditorSDK()
  const isPresenting = useRolePermission('editor/present')
  const isShown = !hideUserInterface
  const hasSides = isShown && !isSmallViewport()
  const hasNavigation = isShown && !isPresenting && feature.isEnabled('zv.zelvan.navigation.bar')
  return (
    <StepAnnouncementContext value={notices.announce}>
      <ShortcutScope className={styles.layout} scope="zv.zelvan.scope.editor">
        {hasNavigation && (
          <div className={classNames(styles.navigation, navigationBarPosition === 'bottom' && styles.bottom)}>
            <NavigationBar />
          </div>
        )}
        <div className={styles.body}>
          {hasSides && <EditorDock position="left" className={styles.dockLeft} />}
          <ContainerSizeProvider className={styles.canvasViewport}>
            {hasSides && <PanelPortalContainer panelPosition="left" />}
            <div className={styles.canvasAndTimelineWrapper}>
              <div className={styles.canvasContainer}>
                {isShown && <InspectorBar />}
                <CanvasSizer />
                {!isPresenting && (
                  <ErrorBoundary>
                    <div
                      className={styles.notifications}
                      style={{ '--beside': `${panelReachRight}px` } as CSSProperties}
                    >
                      <Notifications />
                    </div>
                  </ErrorBoundary>
                )}
              </div>
              {isShown && !isPresenting && <VideoTimelineRoot />}
              <div className={styles.bottomArea}>{isShown && <PanelPortalContainer panelPosition="bottom" />}</div>
            </div>
            {hasSides && <PanelPortalContainer panelPosition="right" />}
          </ContainerSizeProvider>
          {hasSides && <EditorDock position="right" className={styles.dockRight} />}
          {isShown && <EditorDock position="bottom" className={styles.dockBottom} />}
          {!isPresenting && (
            <ErrorBoundary>
              <Dialogs />
            </ErrorBoundary>
          )}
          <LiveAnnouncer />
          {isShown && (
            <>
              <AssetLibraryPanel />
              <ReplacePanel />
              <RegisteredPanels />
              <CustomPanels />
              <InspectorPanel neighbours={inspectorNeighbours} />
              <SubInspectorPanels />
              <TrimInspector.Panel />
              <AnimationSubInspector.Panel />
              <TransitionSubInspector.Panel />
              <CaptionPanel />
              <LayersPanelContainer />
              <DocumentPanel />
              <GridsAndGuidesPanel />
              <PrintSetup.Panel />
              <PageResizeInspector.Panel />
              <SettingsPanel />
              <FeatureManagerPanel />
            </>
          )}
        </div>
        {isShown && <UploadModal />}
      </ShortcutScope>
    </StepAnnouncementContext>
  )
})
