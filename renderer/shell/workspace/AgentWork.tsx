/*
 * Decides what covers the canvas, from the workspace view and the snapshot. A trashed design or an
 * empty tab gets one line of text and nothing else. Otherwise a kept brief stands in first and
 * holds back the page tiles; without it the tiles show as soon as the stage is open. Generated
 * items are passed on in both cases and make the brief compact.
 */
import { useEffect, useMemo, useState } from 'react'
import {
  AgentStage,
  DraftingField,
  DraftingStatus,
  GenerationStage,
  LiveDraft,
  StageStatus,
  stageTiles,
} from 'renderer/chat/stage'
import { sessionKey } from 'renderer/editor'
import {
  agentActivityOf,
  isDesignBlank,
  isPlanningLayout,
  latestBrief,
  plannedPagesOf,
  withoutApprovedItems,
} from 'renderer/rules'
import { useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'
import { type KeptBrief, nextKeptBrief } from './keptBrief'
import type { WorkspaceView } from './workspaceView'

/**
 * One constant for all renders, so the stage gets the same empty tiles each time.
 */
const noPages = stageTiles(null, [])

/** What lies over the canvas while there is no design to see, or the agent changes it. */
export function AgentWork({ view }: { readonly view: WorkspaceView }) {
  const { snapshot, active, shown, stageOpen, trashed, emptyTab } = view
  const approvedKeys = useWatched(useStudio().conversation.approvedItems)[active.id]
  const isApproved = !!active.approvals?.images || !!approvedKeys?.length
  const pageStage = snapshot.pageStage[active.id]
  const activity = agentActivityOf(active, snapshot, view.covered)
  const planned = plannedPagesOf(active, snapshot)
  const pages = useMemo(() => stageTiles(pageStage, activity, planned), [pageStage, activity, planned])
  // While the scene is not shown, items that were already approved are left out of the generation.
  const generation = view.sceneShown ? snapshot.generation : withoutApprovedItems(snapshot.generation, approvedKeys)

  const blank = isDesignBlank(shown, pageStage)
  // The brief is wanted only while work or a questionnaire is under way and nothing was approved.
  // The first tile with an address serves as the sign that a picture can take its place.
  const brief = useKeptBrief({
    key: sessionKey(active),
    brief: latestBrief(active.messages ?? [], active.workingTabId),
    wanted: stageOpen && !trashed && !emptyTab && !isApproved && (snapshot.busy || !!active.questionnaire),
    blank,
    pictured: useHasLoaded(pages.tiles.find(({ url }) => url)?.url),
  })
  const page = shown.config?.page
  const shownPages = stageOpen && !brief ? pages : noPages
  const hasItems = !!generation?.items.length
  // Planning gives way to generated items and to the brief, so the stage never gets planning and
  // drafting together.
  const planning =
    stageOpen && !hasItems && !brief && isPlanningLayout(view.covered, pageStage, activity, isApproved, view.sceneShown)

  return (
    <AgentStage open={stageOpen}>
      {trashed ? (
        <p>This design was moved to the trash.</p>
      ) : emptyTab ? (
        <p>No design in this tab yet.</p>
      ) : (
        <>
          {brief ? <DraftingField /> : blank && <DraftingStatus title="Your idea is taking shape." />}
          <StageStatus
            status={snapshot.status}
            stage={generation}
            active={snapshot.busy}
            built={stageOpen && pages.tiles.length > 0}
          />
          {brief && <LiveDraft prompt={brief.text} page={page} compact={hasItems} />}
          <GenerationStage
            stage={generation}
            active={snapshot.busy}
            page={page}
            pages={shownPages.tiles}
            lenses={shownPages.lenses}
            planning={planning}
            drafting={!!brief}
          />
        </>
      )}
    </AgentStage>
  )
}

function useKeptBrief(facts: Parameters<typeof nextKeptBrief>[1]): KeptBrief | null {
  const [kept, setKept] = useState<KeptBrief | null>(null)
  // Worked out during rendering, with the state set right there: nextKeptBrief has to hand back
  // the very object it got when nothing changes, or the renders would not settle.
  const next = nextKeptBrief(kept, facts, Date.now())
  if (next !== kept) setKept(next)
  return next
}

/** Whether a picture has come, so that what stood in its place can go without leaving a gap. One that fails has come, too. */
function useHasLoaded(address: string | undefined): boolean {
  const [hasLoaded, setHasLoaded] = useState(false)
  useEffect(() => {
    if (!address) return setHasLoaded(false)
    // Turned off by the cleanup, so a picture that settles after its address was replaced says
    // nothing about the new one.
    let isWanted = true
    const picture = new Image()
    picture.src = address
    const done = () => isWanted && setHasLoaded(true)
    picture.decode().then(done, done)
    return () => {
      isWanted = false
    }
  }, [address])
  return hasLoaded
}
