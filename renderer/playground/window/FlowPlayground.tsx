import { configForSetup, type SetupId, type ThemeName } from 'configurations'
import { type ReactNode, useEffect, useMemo, useState } from 'react'
import type { DesignMode } from 'renderer/bridge'
import { IkTabs } from 'renderer/inspector-kit'
import { FlowSettingsCard } from '../drafts/FlowSettingsCard'
import { useFlowDrafts } from '../drafts/useFlowDrafts'
import { FlowPlayer } from '../flow/player/FlowPlayer'
import { useFlowPlayer } from '../flow/player/useFlowPlayer'
import { FlowPreview } from '../flow/preview/FlowPreview'
import { AgentOverview } from '../overview/AgentOverview'
import { useFlowSteps } from '../replay/useFlowSteps'
import { useShownDesign } from '../replay/useShownDesign'
import { SkillsTable } from '../skills/SkillsTable'
import { useViewerSelection } from '../viewer/useViewerSelection'
import { ViewerPane } from '../viewer/ViewerPane'
import { DesignHeader } from './DesignHeader'
import type { PlaygroundDesign } from './PlaygroundDesign'
import { AgentNavigation, SetupNavigation } from './PlaygroundNavigation'
import { SampleEditor, type SampleZones } from './SampleEditor'
import { playgroundTabs, usePlaygroundTab } from './usePlaygroundTab'
import './flow-playground.css'

interface Properties {
  readonly setup: SetupId
  readonly onSetup: (setup: SetupId) => void
  readonly designs: readonly PlaygroundDesign[]
  readonly theme: ThemeName
  readonly showOutsidePage: boolean
  readonly onError: (message: string) => void
  /** Stands at the end of the strip. */
  readonly appearance: ReactNode
}

const tabSettingGroups = ['reviews', 'imagery', 'build', 'stage'] as const

/** Editor setups to try out, what the agents did, and what the studio can do: a tab each. */
export function FlowPlayground({ setup, onSetup, designs, theme, showOutsidePage, onError, appearance }: Properties) {
  const [tab, chooseTab] = usePlaygroundTab()
  const [mode, setMode] = useState<DesignMode>('manual')
  const [zones, setZones] = useState<SampleZones>({})
  const [viewerVersion, setViewerVersion] = useState(0)
  const [pendingStep, setPendingStep] = useState<number>()
  const drafts = useFlowDrafts()
  const selection = useViewerSelection()
  const shown = useShownDesign({ designs, setup, onSetup, onError })
  const { design, replay, replayId } = shown
  const { playerSteps, viewerSteps, marks } = useFlowSteps(drafts, setup, replay, mode)

  const isAgent = tab === 'agent'
  const isReplaying = isAgent && !shown.isOverview && shown.view === 'replay' && design !== undefined
  const player = useFlowPlayer(playerSteps, replayId, isReplaying)
  const { step } = player

  // The replay's own setup may still be on its way.
  const canJump = shown.view === 'replay' && playerSteps.length > 0 && (replay?.setup ?? setup) === setup
  useEffect(() => {
    if (pendingStep === undefined || !canJump) return
    player.stopAt(pendingStep)
    setPendingStep(undefined)
  }, [pendingStep, canJump])

  const pageOf = useMemo(() => configForSetup(setup).page, [setup])
  const replayPage = useMemo(() => configForSetup(replay?.setup ?? setup).page, [replay?.setup ?? setup])
  const draft = drafts.of(setup)
  const header = (
    <DesignHeader
      shown={shown}
      mode={mode}
      onMode={setMode}
      onRefresh={() => setViewerVersion((version) => version + 1)}
    />
  )
  const layout = tab === 'skills' ? ' flow-skills-only' : isAgent && !shown.isOverview ? '' : ' flow-editor-only'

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
            if (chosen !== setup && replayId) shown.showSteps()
            onSetup(chosen)
          }}
        />
      )}
      {isAgent && (
        <AgentNavigation
          designs={designs}
          shown={shown}
          onChoose={(id) => {
            shown.choose(id)
            selection.clear()
          }}
        />
      )}
      {isAgent && shown.isOverview && <AgentOverview />}
      {isAgent && !shown.isOverview && !isReplaying && (
        <ViewerPane
          id={design?.id}
          theme={theme}
          version={viewerVersion}
          header={header}
          marks={marks}
          selection={selection}
          steps={viewerSteps}
          page={replayPage}
          look={replay?.pages[0]?.url ?? undefined}
          onOpen={(index) => {
            setPendingStep(index)
            shown.openReplay()
          }}
        />
      )}
      {(tab === 'editor' || isReplaying) && (
        <section
          key="main"
          className="flow-middle flow-card"
          role="tabpanel"
          aria-label={isAgent ? 'Agent explorer' : 'Editor configurations'}
        >
          {isAgent && header}
          <FlowPreview
            step={isAgent ? step : undefined}
            stage={isAgent}
            page={pageOf}
            onApprove={() => player.act({ type: 'approve' })}
            editor={
              <SampleEditor
                setup={setup}
                zones={zones}
                onZones={setZones}
                theme={theme}
                showOutsidePage={showOutsidePage}
                covered={isAgent && !!step && !step.screen.editor}
                firstPageOnly={isAgent && !!step?.screen.editor?.firstPageOnly}
                onError={onError}
              />
            }
          />
          {isAgent && playerSteps.length > 0 && (
            <FlowPlayer steps={playerSteps} state={player.state} onAction={player.act} />
          )}
        </section>
      )}
      {isReplaying && (
        <FlowSettingsCard
          {...draft}
          groups={tabSettingGroups}
          onChange={(key, value) => drafts.change(setup, key, value)}
          onReset={() => drafts.reset(setup)}
        />
      )}
    </div>
  )
}
