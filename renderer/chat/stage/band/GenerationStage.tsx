/*
 * Draws the band with a tile for each generated item and page, lenses over what is being looked
 * at, and the plan. The generation first gets its unloadable items marked failed, then the
 * planning notice, and then lingers, so that a closing band keeps its content. From this, the
 * pages and the measured room, the layout gives each tile a place; the row element and the
 * pictures' natural sizes go to the lenses. `memo` with `sameStage` holds back renders that would
 * change nothing.
 */
import { paired } from 'basics/lists'
import { useDrawnElement } from 'basics/react'
import { Fragment, memo, useMemo, useState } from 'react'
import type { Generation } from 'renderer/bridge'
import { AgentLens, type LensItem } from '../lens/AgentLens'
import { GenerationPlan } from '../lens/GenerationPlan'
import type { PageSize } from '../live-draft/draftModel'
import { usePlanningDue } from './dueNotices'
import { useShownGeneration } from './failedUrls'
import { ratioOf } from './fitStageRow'
import '../shimmer.css'
import './GenerationStage.css'
import { useLingering } from '../useLingering'
import { sameStage } from './sameStage'
import { stageLayout } from './stageLayout'
import type { StageTile } from './stageTiles'
import { ImageTile, MediaTile, PageTile } from './tiles'
import { usePictureSizes } from './usePictureSizes'
import { useStageRoom } from './useStageRoom'

export interface GenerationStageProps {
  /** What is being generated, without what the person has already approved. */
  readonly stage?: Generation | null
  /** The agent is at work. */
  readonly active: boolean
  readonly page?: PageSize | null
  readonly pages?: readonly StageTile[]
  /**
   * One entry for each lens: the keys of the pages on its tour.
   */
  readonly lenses?: readonly (readonly string[])[]
  readonly planning?: boolean
  /** A single page that can be seen may fill the stage. */
  readonly allowLarge?: boolean
  /** A live draft stands above. */
  readonly drafting?: boolean
}

const noTiles: readonly StageTile[] = []
const noLenses: readonly (readonly string[])[] = []
const closingTime = 420
const lensFading = 320
/**
 * Width kept back from the plan: in a room of 1000 px it gets 976.
 */
const planReserve = 24

/** The band over the canvas on which pictures and pages appear as the agent makes them. */
export const GenerationStage = memo(function GenerationStage({
  stage,
  active,
  page,
  pages = noTiles,
  lenses = noLenses,
  planning = false,
  allowLarge = true,
  drafting = false,
}: GenerationStageProps) {
  const band = useDrawnElement<HTMLDivElement>()
  // State instead of a ref: setting the element renders again, so the lenses receive it after the
  // first mount.
  const [row, setRow] = useState<HTMLDivElement | null>(null)
  const room = useStageRoom(band)
  const generation = useShownGeneration(stage)
  const isPlanningDue = usePlanningDue(generation, active)
  // The notice travels inside the generation so that both linger together; else the plan would
  // vanish at the start of closing.
  const given = useMemo(() => generation && { ...generation, isPlanningDue }, [generation, isPlanningDue])
  const shown = useLingering(given, closingTime)
  const items = shown?.items ?? []
  // Failed items need no picture size, but stay in `items`, which the layout's places must match
  // by position.
  const made = items.filter(({ failed }) => !failed)
  const sizes = usePictureSizes([...made, ...pages].flatMap(({ url }) => url ?? []))

  // Taken from `given` and not from `shown`: the lingering copy would hold the band open while it
  // should fade.
  const isOpen = !!given?.items.length || pages.length > 0 || planning
  const isPlanning = !drafting && pages.length === 0 && (planning || !!shown?.isPlanningDue)
  const images = made.filter(({ media }) => !media)
  const layout = stageLayout(items, pages, room, allowLarge)
  const lens = { row, natural: sizes.natural }
  const isChecking = lenses.length > 0
  // Keeps the last tours for 320 ms after the checks end, so the lenses can fade, no longer
  // running.
  const checks = useLingering(isChecking ? lenses : undefined, lensFading) ?? noLenses

  return (
    <div
      className="generation-stage"
      data-open={isOpen}
      data-phase={isPlanning ? 'planning' : (shown?.phase ?? 'idle')}
      aria-hidden
      ref={band}
    >
      <div className="generation-stage-clip">
        <div
          className="generation-row"
          data-rows={layout.rows}
          data-large={layout.large}
          data-planning={isPlanning}
          data-measured={room.width > 0}
          style={{ height: layout.rowHeight }}
          ref={setRow}
        >
          {paired(items, layout.items).map(([item, place]) => {
            const Tile = item.media ? MediaTile : ImageTile
            return <Tile key={item.key} item={item} place={place} {...sizes} />
          })}
          {paired(pages, layout.pages).map(([tile, place], index) => (
            <Fragment key={tile.key}>
              {index === layout.breakAt && <span className="generation-break" />}
              <PageTile tile={tile} place={place} position={index} {...sizes} />
            </Fragment>
          ))}
          {checks.map((keys, index) => (
            // By its place, so that a lens goes on from where it is when another page joins its tour.
            <AgentLens key={index} {...lens} items={renderedTiles(pages, keys)} running={active && isChecking} />
          ))}
          {images.length > 0 && (
            <AgentLens
              {...lens}
              items={images}
              running={isOpen && active && shown?.phase === 'inspecting' && !isPlanning}
            />
          )}
          {isPlanning && (items.length > 0 || planning) && (
            <GenerationPlan
              ratio={planRatio(page, images[0])}
              height={layout.tileHeight}
              width={room.width - planReserve}
              tones={images.flatMap(({ url }) => (url && sizes.natural.has(url) ? url : []))}
            />
          )}
        </div>
      </div>
    </div>
  )
}, sameStage)

/**
 * Follows the order of the pages, not of the keys, and drops pages that have no picture yet.
 */
const renderedTiles = (pages: readonly StageTile[], keys: readonly string[]): readonly LensItem[] =>
  pages.filter(({ key, url }) => url && keys.includes(key))

/**
 * A page of 1200 × 800 gives 1.5. Without a page that has both sizes the first image sets the
 * shape, and without an image it is square.
 */
const planRatio = (page: PageSize | null | undefined, firstImage: { readonly ratio?: number | null } | undefined) =>
  page && page.width > 0 && page.height > 0 ? page.width / page.height : firstImage ? ratioOf(firstImage) : 1
