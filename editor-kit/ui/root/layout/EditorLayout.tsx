/*
 * Arranges the navigation bar, docks, canvas, timeline, panels and dialogs from a few flags, which
 * come from the configuration, the interface store, one feature and the presenting role. With the
 * interface hidden only the canvas and the announcer remain, along with notices and dialogs unless
 * somebody is presenting. A small viewport drops the left and right sides but keeps the bottom
 * ones. Many parts stand in a boundary of their own with a readable name. The component is an
 * observer, so a change of the observable values it reads renders it again.
 */
import { classNames } from 'basics/react'
import { AnimationSubInspector, CaptionPanel, TransitionSubInspector, TrimInspector } from 'editor-kit/ui/clip-controls'
import { ContainerSizeProvider, isSmallViewport, StepAnnouncementContext } from 'editor-kit/ui/design-system'
import {
  CustomPanels,
  Dialogs,
  EditorDock,
  InspectorBar,
  NavigationBar,
  PanelPortalContainer,
  PartBoundary,
  RegisteredPanels,
  ShortcutScope,
  useFeature,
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
import type { ComponentType } from 'react'
import { CanvasSizer } from '../canvas/CanvasSizer'
import styles from './Editor.module.css'
import { LiveAnnouncer } from './LiveAnnouncer'
import { NoticesPlace } from './NoticesPlace'

/**
 * Handed to the inspector as one object. It stands outside of any component, so the inspector gets
 * the same reference with each render.
 */
const inspectorNeighbours = {
  DocumentSettings: DocumentPanelContent,
  PageResizeControl: PageResizeInspector.Control,
  GridsAndGuidesControl,
}

/**
 * Rendered in this order at the end of the body. Each key serves both as React key and as the name
 * in the boundary, such as "The panel 'TrimPanel'". The entries are rendered without props, and
 * `satisfies` rejects a component that requires some.
 */
const panels = {
  AssetLibraryPanel,
  ReplacePanel,
  RegisteredPanels,
  CustomPanels,
  // Wrapped because the inspector needs a prop and the list passes none. The wrapper must be made
  // once, out here: a function made during a render would be a new component type each time, and
  // React would mount the panel anew and lose its state.
  InspectorPanel: () => <InspectorPanel neighbours={inspectorNeighbours} />,
  SubInspectorPanels,
  TrimPanel: TrimInspector.Panel,
  AnimationPanel: AnimationSubInspector.Panel,
  TransitionPanel: TransitionSubInspector.Panel,
  CaptionPanel,
  LayersPanelContainer,
  DocumentPanel,
  GridsAndGuidesPanel,
  PrintPanel: PrintSetup.Panel,
  PageResizePanel: PageResizeInspector.Panel,
  SettingsPanel,
  FeatureManagerPanel,
} satisfies Readonly<Record<string, ComponentType>>

/** Everything around and over the canvas. Where nothing stands, presses go through to it. */
export const EditorLayout = observer(function EditorLayout() {
  const { hideUserInterface } = useConfigurationStore()
  // While a panel covers the canvas, the inspector bar is taken out, but canvas and timeline only
  // change their class: they stay mounted and keep their state.
  const { navigationBarPosition, notices, isCanvasBehindPanel } = useUserInterfaceStore()
  const offersNavigation = useFeature('zv.zelvan.navigation.bar')
  // Presenting removes navigation, notices, timeline and dialogs; docks and panels don't depend on
  // it.
  const isPresenting = useRolePermission('editor/present')
  const isShown = !hideUserInterface
  // Decides about the left and right docks and panel containers. Those at the bottom ask for
  // `isShown` alone, so a small viewport still has them.
  const hasSides = isShown && !isSmallViewport()
  const hasNavigation = isShown && !isPresenting && offersNavigation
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
              <div className={classNames(styles.canvasContainer, isCanvasBehindPanel && styles.covered)}>
                {isShown && !isCanvasBehindPanel && (
                  <PartBoundary part="The inspector bar">
                    <InspectorBar />
                  </PartBoundary>
                )}
                <CanvasSizer />
                {!isPresenting && (
                  <PartBoundary part="What tells of notices">
                    <NoticesPlace />
                  </PartBoundary>
                )}
              </div>
              {isShown && !isPresenting && (
                <div className={classNames(styles.timeline, isCanvasBehindPanel && styles.unseen)}>
                  <VideoTimelineRoot />
                </div>
              )}
              <div className={styles.bottomArea}>{isShown && <PanelPortalContainer panelPosition="bottom" />}</div>
            </div>
            {hasSides && <PanelPortalContainer panelPosition="right" />}
          </ContainerSizeProvider>
          {hasSides && <EditorDock position="right" className={styles.dockRight} />}
          {isShown && <EditorDock position="bottom" className={styles.dockBottom} />}
          {!isPresenting && <Dialogs />}
          <LiveAnnouncer />
          {isShown &&
            Object.entries(panels).map(([name, Panel]) => (
              <PartBoundary key={name} part={`The panel '${name}'`}>
                <Panel />
              </PartBoundary>
            ))}
        </div>
        {isShown && (
          <PartBoundary part="The choice of uploads">
            <UploadModal />
          </PartBoundary>
        )}
      </ShortcutScope>
    </StepAnnouncementContext>
  )
})
