/** The tiles of the generation stage: pictures, clips and sounds being made, and the design's pages. */
import type { Size } from 'basics/geometry'
import { classNames } from 'basics/react'
import { type CSSProperties, type ReactNode, useState } from 'react'
import type { GenerationItem } from 'renderer/bridge'
import { textHash } from '../textHash'
import { markUrlFailed, useFailedUrls } from './failedUrls'
import type { TilePlace } from './stageLayout'
import type { StageTile } from './stageTiles'
import type { PictureSizes } from './usePictureSizes'

/**
 * Stagger numbers wrap at this count, so a long row doesn't keep its last tiles waiting: "page:13"
 * gets 13 % 6 = 1.
 */
const staggerGroups = 6

/** Tiles enter one after the other, by the number at the end of their key. */
function staggerIndex(key: string): number {
  // A key without a colon gives -1 + 1 = 0, so the whole key is parsed.
  const number = Number.parseInt(key.slice(key.lastIndexOf(':') + 1), 10)
  // A key that doesn't end in a number enters with the first group.
  return Number.isNaN(number) ? 0 : Math.abs(number) % staggerGroups
}

interface FrameProps {
  readonly id: string
  readonly place: TilePlace
  readonly stagger: number
  readonly states: readonly (`is-${string}` | false | undefined)[]
  readonly media?: string
  readonly title?: string
  readonly children: ReactNode
}

/**
 * The shell that the image, media and page tiles share: it turns the place into inline sizes and
 * hands the stagger number to the style sheet as the custom property --i. The cast is needed
 * because CSSProperties has no such key.
 */
function TileFrame({ id, place: { width, height, right }, stagger, states, media, title, children }: FrameProps) {
  // Compared with undefined rather than tested for truth, so a tile at distance 0 from the edge
  // still floats.
  const floating = right !== undefined && 'is-floating'
  return (
    <div
      className={classNames('generation-item', ...states, floating)}
      data-key={id}
      data-media={media}
      title={title}
      style={{ width, height, right, '--i': stagger } as CSSProperties}
    >
      {children}
    </div>
  )
}

interface PictureProps extends Pick<PictureSizes, 'loaded'> {
  readonly url: string
  readonly className?: string
}

/**
 * Reports back under the address it was given: the size once loaded, or a failure through
 * markUrlFailed. The tiles learn from these reports whether a picture has arrived, so both must
 * use the same unchanged address.
 */
function Picture({ url, className, loaded }: PictureProps) {
  return (
    <img
      className={className}
      src={url}
      alt=""
      decoding="async"
      draggable={false}
      onLoad={({ currentTarget }) => loaded(url, naturalSize(currentTarget))}
      onError={() => markUrlFailed(url)}
    />
  )
}

/** A drawing without a size of its own counts as large as it is shown. */
const naturalSize = ({ naturalWidth, naturalHeight, width, height }: HTMLImageElement): Size => ({
  width: naturalWidth || width,
  height: naturalHeight || height,
})

interface ItemTileProps extends PictureSizes {
  readonly item: GenerationItem
  readonly place: TilePlace
}

const failedText = 'Couldn’t generate'

export function ImageTile({ item: { key, url, failed }, place, natural, loaded }: ItemTileProps) {
  // Read from the shared sizes instead of state of its own, so a tile that mounts again with a
  // known picture counts as loaded at once.
  const isLoaded = !!url && natural.has(url)
  return (
    <TileFrame
      id={key}
      place={place}
      stagger={staggerIndex(key)}
      states={[failed ? 'is-failed' : isLoaded && 'is-loaded']}
    >
      {url && !failed && <Picture url={url} loaded={loaded} />}
      <span className="generation-shimmer" />
      {failed && <span className="generation-failed">{failedText}</span>}
    </TileFrame>
  )
}

const mediaNames = { video: 'Video', speech: 'Speech', music: 'Music', sound: 'Sound' } as const

/**
 * A video of 8 seconds reads "Video · 8 s". Null and undefined seconds both leave just the name,
 * while 0 is still written out.
 */
function mediaLabel({ media, seconds }: Pick<GenerationItem, 'media' | 'seconds'>): string {
  const name = media ? mediaNames[media] : ''
  return seconds == null ? name : `${name} · ${seconds} s`
}

export function MediaTile({ item, place, natural, loaded }: ItemTileProps) {
  const { key, url, media, failed } = item
  const isVideo = media === 'video'
  // Sounds have no picture to wait for and are ready once they have an address. A video must first
  // have its frame reported by Clip; until then the label stays.
  const isReady = !failed && !!url && (!isVideo || natural.has(url))
  return (
    <TileFrame
      id={key}
      place={place}
      stagger={staggerIndex(key)}
      media={media ?? undefined}
      states={['is-media', failed ? 'is-failed' : isReady && 'is-loaded']}
    >
      {!isVideo && <Waveform seed={textHash(key)} />}
      {isVideo && url && !failed && <Clip url={url} loaded={loaded} />}
      <span className="generation-shimmer" />
      {failed && <span className="generation-failed">{failedText}</span>}
      {!failed && !isReady && <span className="generation-label">{mediaLabel(item)}</span>}
      {isVideo && url && !failed && <span className="generation-play" role="img" aria-label="Video" />}
    </TileFrame>
  )
}

/** Plays while the pointer is over it; the address's fragment makes a frame that says more than the first. */
function Clip({ url, loaded }: Pick<PictureProps, 'url' | 'loaded'>) {
  // The fragment goes into src only; loaded and markUrlFailed get the bare address, because the
  // tile looks it up in that form. The promise of play() is rejected when the pointer leaves
  // before playback begins, so that rejection is swallowed.
  return (
    <video
      src={`${url}#t=1`}
      muted
      loop
      playsInline
      preload="metadata"
      onPointerEnter={({ currentTarget }) => currentTarget.play().catch(() => {})}
      onPointerLeave={({ currentTarget }) => currentTarget.pause()}
      onLoadedData={({ currentTarget: { videoWidth, videoHeight } }) =>
        loaded(url, { width: videoWidth, height: videoHeight })
      }
      onError={() => markUrlFailed(url)}
    />
  )
}

const waveBars = 28

/** The height of a bar in percent. */
const waveHeight = (seed: number, bar: number): number =>
  Math.round(18 + 70 * Math.abs(Math.sin((bar + seed) * 1.7) * Math.cos(bar * 0.45)))

/**
 * The bars depend on the seed and their position alone, so a tile keeps its wave from render to
 * render. Heights stay between 18 and 88 percent, since the product of sine and cosine is at most
 * 1 in size.
 */
function Waveform({ seed }: { readonly seed: number }) {
  return (
    <span className="generation-wave">
      {Array.from({ length: waveBars }, (_, bar) => (
        <i key={bar} style={{ height: `${waveHeight(seed, bar)}%` }} />
      ))}
    </span>
  )
}

interface PageTileProps extends PictureSizes {
  readonly tile: StageTile
  readonly place: TilePlace
  /**
   * Sets the stagger in place of the number in the key, which for a built page is its id.
   */
  readonly position: number
}

/**
 * Swaps one render for the next without a gap. When "a.png" is shown and the tile changes to
 * "b.png", the old picture stays as previous while the new one is arriving. Once the size of
 * "b.png" is known, it becomes the shown one and previous is dropped.
 */
export function PageTile({ tile, place, position, natural, loaded }: PageTileProps) {
  const { key, label, busy } = tile
  const failedUrls = useFailedUrls()
  const [shown, setShown] = useState<string>()
  // A render that failed to load gives way to the last one that arrived, or to the label if there
  // was none.
  const url = tile.url && failedUrls.has(tile.url) ? shown : tile.url
  // The comparison with shown keeps a picture arrived even after its size has been dropped from
  // the map.
  const hasArrived = !!url && (url === shown || natural.has(url))
  // Setting state while rendering makes React render again at once. The comparison with shown ends
  // this after one extra pass.
  if (hasArrived && url !== shown) setShown(url)
  // The last render stays under the new one until that has loaded.
  const previous = url && !hasArrived ? shown : undefined
  // Both pictures are keyed by address, so React keeps the loaded img element when a render moves
  // from current to previous, instead of mounting and loading it anew.
  return (
    <TileFrame
      id={key}
      place={place}
      stagger={position % staggerGroups}
      title={label}
      states={['is-page', (hasArrived || !!previous) && 'is-loaded', busy && 'is-busy']}
    >
      {previous && <Picture key={previous} className="is-previous" url={previous} loaded={loaded} />}
      {url && <Picture key={url} className={hasArrived ? undefined : 'is-arriving'} url={url} loaded={loaded} />}
      <span className="generation-shimmer" />
      {!url && <span className="generation-label">{label}</span>}
    </TileFrame>
  )
}
