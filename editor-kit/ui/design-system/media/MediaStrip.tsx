/*
 * Layers a background, a mark for selection and the content of a stretch of media, and offers
 * several backgrounds to fill it. Most are plain styled elements, but the atlas is drawn on a
 * canvas: one effect loads the picture, a second redraws it whenever the canvas changes size, and
 * `drawAtlas` picks frames to fill the width.
 */
import { classNames } from 'basics/react'
import { type ComponentPropsWithRef, type ReactNode, useEffect, useRef, useState } from 'react'
import styles from './MediaStrip.module.css'
import { framesOfStrip } from './time'

/** Browsers draw no wider canvas. */
const widestCanvas = 16384

interface MediaStripProps extends ComponentPropsWithRef<'div'> {
  readonly renderBackground?: () => ReactNode
  readonly isSelected?: boolean
}

/** A piece of media over time, with what it shows behind its content. */
export function MediaStrip({ renderBackground, isSelected, className, children, ...attributes }: MediaStripProps) {
  return (
    <div {...attributes} className={classNames(styles.block, className)}>
      <div className={styles.backgroundContainer}>{renderBackground?.()}</div>
      {isSelected && <div className={styles.selected} />}
      <div className={styles.contentContainer}>{children}</div>
    </div>
  )
}

MediaStrip.Content = function MediaStripContent({ children }: { readonly children?: ReactNode }) {
  return <div className={styles.content}>{children}</div>
}

interface FrameProps {
  /** The address of a picture. */
  readonly frame: string
  readonly className?: string
}

interface AtlasProps {
  readonly atlas: string
  readonly atlasColumns: number
  readonly atlasRows: number
}

// The picture addresses are written as quoted strings, so that brackets or quotes in one don't end
// the `url()` early.
MediaStrip.Background = {
  /** One picture over and over. */
  SingleFrame: ({ frame, className }: FrameProps) => (
    <div
      className={classNames(styles.singleFrame, className)}
      style={{ backgroundImage: `url(${JSON.stringify(frame)})` }}
    />
  ),
  SolidColor: ({ color }: { readonly color: string }) => (
    <div className={styles.solidColorFrame} style={{ backgroundColor: color }} />
  ),
  /** The shape of a picture in the colour of the text, such as a waveform. */
  MaskedSvg: ({ frame, className }: FrameProps) => (
    <div className={classNames(styles.maskedSvg, className)} style={{ maskImage: `url(${JSON.stringify(frame)})` }} />
  ),
  Atlas,
}

/** The frames of a film, of which one picture holds many, side by side. */
function Atlas({ atlas, atlasColumns, atlasRows }: AtlasProps) {
  const canvas = useRef<HTMLCanvasElement>(null)
  const [picture, setPicture] = useState<HTMLImageElement>()
  // The cleanup detaches the handler, so a slow earlier picture can't replace a later one, and
  // drops the old picture, which would otherwise be cut up by the new atlas's columns and rows.
  useEffect(() => {
    const image = new Image()
    image.onload = () => setPicture(image)
    image.src = atlas
    return () => {
      image.onload = null
      setPicture(undefined)
    }
  }, [atlas])
  // An observer also reports once when it begins to observe, so this makes the first drawing as
  // well as those after a resize.
  useEffect(() => {
    const { current } = canvas
    if (!current || !picture) return
    const draw = () => drawAtlas(current, picture, atlasColumns, atlasRows)
    const observer = new ResizeObserver(draw)
    observer.observe(current)
    return () => observer.disconnect()
  }, [picture, atlasColumns, atlasRows])
  return <canvas ref={canvas} className={styles.atlas} />
}

function drawAtlas(canvas: HTMLCanvasElement, picture: HTMLImageElement, columns: number, rows: number): void {
  const { clientWidth, clientHeight } = canvas
  // The canvas is sized in device pixels to stay sharp on dense screens, up to the widest that can
  // be drawn.
  const width = Math.min(clientWidth * devicePixelRatio, widestCanvas)
  const height = clientHeight * devicePixelRatio
  const context = canvas.getContext('2d')
  const [cellWidth, cellHeight] = [picture.naturalWidth / columns, picture.naturalHeight / rows]
  if (!context || !(width > 0 && height > 0 && cellWidth > 0 && cellHeight > 0)) return
  // Setting the size also wipes the canvas, so it has to come before the drawing.
  canvas.width = width
  canvas.height = height
  // A tile keeps the proportions of a cell: one of 160 by 90 on a canvas 45 high becomes 80 wide.
  // A width of 1000 then takes 13 tiles, the last cut off at the edge.
  const tile = (cellWidth / cellHeight) * height
  for (const [index, frame] of framesOfStrip(columns * rows, Math.ceil(width / tile)).entries()) {
    // Frames are counted along the rows: with 5 columns, frame 7 is in column 2 of row 1, both
    // counted from 0.
    const [x, y] = [(frame % columns) * cellWidth, Math.floor(frame / columns) * cellHeight]
    context.drawImage(picture, x, y, cellWidth, cellHeight, index * tile, 0, tile, height)
  }
}
