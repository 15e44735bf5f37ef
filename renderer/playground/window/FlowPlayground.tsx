/*
 * Lays out the playground's tabs and holds the state that its panes share. The chosen tab and the
 * shown design decide between the skills table, the overview, the viewer's page and the editor,
 * which serves both its own tab and a replay. The design feeds the playback, which hands marks and
 * steps to the viewer and a player to the editor. Drafts, safe zones and the viewer's selection
 * are kept at this level, so they outlast the panes that come and go.
 */
import { configForSetup, type SetupId, type ThemeName } from 'configurations'
import { type ReactNode, useMemo, useState } from 'react'
import { IkTabs } from 'renderer/inspector-kit'
import { FlowSettingsCard } from '../drafts/FlowSettingsCard'
import { useFlowDrafts } from '../drafts/useFlowDrafts'
import { AgentOverview } from '../overview/AgentOverview'
import { usePlayback } from '../replay/usePlayback'
import { useShownDesign } from '../replay/useShownDesign'
import { SkillsTable } from '../skills/SkillsTable'
import { useViewerSelection } from '../viewer/useViewerSelection'
import { ViewerPane } from '../viewer/ViewerPane'
import { DesignHeader } from './DesignHeader'
import { EditorPane } from './EditorPane'
import type { PlaygroundDesign } from './PlaygroundDesign'
import { AgentNavigation, SetupNavigation } from './PlaygroundNavigation'
import type { SampleZones } from './SampleEditor'
import { playgroundTabs, usePlaygroundTab } from './usePlaygroundTab'
import './flow-playground.css'

interface Properties {
  readonly setup: SetupId
  readonly onSetup: (setup: SetupId) => void
  readonly designs: readonly PlaygroundDesign[]
  /** Names the agents at work. */
  readonly runningJobs: string
  readonly theme: ThemeName
  readonly showOutsidePage: boolean
  readonly onError: (message: string) => void
  /** Stands at the end of the strip. */
  readonly appearance: ReactNode
}

/**
 * Kept outside the component, so the settings card gets the same array at each drawing.
 */
const tabSettingGroups = ['reviews', 'imagery', 'build', 'stage'] as const

/** Editor setups to try out, what the agents did, and what the studio can do: a tab each. */
export function FlowPlayground({
  setup,
  onSetup,
  designs,
  runningJobs,
  theme,
  showOutsidePage,
  onError,
  appearance,
}: Properties) {
  const [tab, chooseTab] = usePlaygroundTab()
  // Held here because the editor is unmounted while the viewer or another tab is shown, and its
  // zones would be lost with it.
  const [zones, setZones] = useState<SampleZones>({})
  // Only a change of this number matters: useViewerPage asks for the page again when its version
  // differs, even for the same design.
  const [version, setVersion] = useState(0)
  const drafts = useFlowDrafts()
  const selection = useViewerSelection()
  const shown = useShownDesign({ designs, runningJobs, version, setup, onSetup, onError })
  const { design, replay } = shown
  const isExploring = tab === 'agent' && !shown.isOverview
  // The replay view needs a design as well. Without one the viewer pane is shown, as it is for the
  // steps.
  const isReplaying = isExploring && shown.view === 'replay' && design !== undefined
  const { player, mode, setMode, ...playback } = usePlayback(shown, drafts, setup, isReplaying)
  // The replay's own setup counts for the viewer's page size, and the chosen setup fills in while
  // there is no replay.
  const replaySetup = replay?.setup ?? setup
  const replayPage = useMemo(() => configForSetup(replaySetup).page, [replaySetup])
  const header = (
    <DesignHeader shown={shown} mode={mode} onMode={setMode} onRefresh={() => setVersion((seen) => seen + 1)} />
  )
  // The space at the start of a name is needed, as the text is joined directly to the class before
  // it. While exploring, nothing is added.
  const layout = tab === 'skills' ? ' flow-skills-only' : isExploring ? '' : ' flow-editor-only'

  return (
    <div className={`playground flow-configurator${layout}`}>
      <div className="flow-strip">
        <div className="flow-strip-tabs ik">
          <IkTabs label="Playground" value={tab} options={playgroundTabs} onChange={chooseTab} />
        </div>
        <div className="flow-strip-end">{appearance}</div>
      </div>
      {tab === 'skills' && <SkillsTable />}
      {tab === 'editor' && (
        <SetupNavigation
          setup={setup}
          changed={drafts.changed}
          onSetup={(chosen) => {
            // A replay is left only when the setup really changes; pressing the current setup
            // again keeps it.
            if (chosen !== setup && shown.replayId) shown.showSteps()
            onSetup(chosen)
          }}
        />
      )}
      {tab === 'agent' && (
        <AgentNavigation
          designs={designs}
          shown={shown}
          onChoose={(id) => {
            // The selected step, pick and peek belong to the design shown before, so they are
            // cleared along with the choice of another.
            shown.choose(id)
            selection.clear()
          }}
        />
      )}
      {tab === 'agent' && shown.isOverview && <AgentOverview />}
      {isExploring && !isReplaying && (
        <ViewerPane
          id={design?.id}
          theme={theme}
          version={version}
          header={header}
          marks={playback.marks}
          selection={selection}
          steps={playback.viewerSteps}
          page={replayPage}
          look={replay?.pages[0]?.url ?? undefined}
          onOpen={playback.openAt}
        />
      )}
      {(tab === 'editor' || isReplaying) && (
        <EditorPane
          {...(isReplaying && { header, player })}
          setup={setup}
          zones={zones}
          onZones={setZones}
          theme={theme}
          showOutsidePage={showOutsidePage}
          onError={onError}
        />
      )}
      {isReplaying && (
        <FlowSettingsCard
          {...drafts.of(setup)}
          groups={tabSettingGroups}
          onChange={(key, value) => drafts.change(setup, key, value)}
          onReset={() => drafts.reset(setup)}
        />
      )}
    </div>
  )
}
