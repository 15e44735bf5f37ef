/*
 * Draws one logo on the ground of its scheme, with its clear space around it and a line of body
 * text below for scale. Dragging an edge or the size handle, or scrubbing a tag, changes a preview
 * value first; the stage and the sheet follow it, and the edit is sent on commit. Both measures
 * relate to the height of the logo, which CSS works out as `--lh` from the space available. The
 * scrubbing therefore measures the rendered height to turn pixels into units.
 */
import { readableOn } from 'basics/colors'
import { type CSSProperties, type PointerEvent, useRef, useState } from 'react'
import type { StyleLogo } from 'renderer/bridge'
import { usePreviewValue } from 'renderer/inspector-kit'
import { brandFileUrl } from 'renderer/rules'
import { Logomark } from '../../canvas/logo/Logomark'
import { startScrub } from '../../canvas/startScrub'
import { logoInScheme, logoSize, schemeColors, schemeVariables, shortNumber, styleFontFace } from '../../document'
import { useLogoPreview, useRelations } from '../../panel/relations'
import type { CardInputs } from '../CardInputs'
import { ScrubTag } from './ScrubTag'

const tallest = 56
const clearRange = { step: 0.05, min: 0, max: 3 }
/**
 * The same limits as those of the Size stepper in `LogosCard`. Both edit the same field, so they
 * should change together.
 */
const sizeRange = { step: 0.1, min: 0.5, max: 10 }
/**
 * On screen y grows downwards and x to the right. The sign makes a pull away from the logo count
 * as positive on all four sides, so outwards means more space.
 */
const edges = [
  { side: 'top', axis: 'y', sign: -1 },
  { side: 'right', axis: 'x', sign: 1 },
  { side: 'bottom', axis: 'y', sign: 1 },
  { side: 'left', axis: 'x', sign: -1 },
] as const

/** A logo with the room that it needs and its size beside body text, both to be dragged. */
export function LogoStage({ kitId, canvas, logo, scheme, busy, onEdit }: CardInputs & { readonly logo: StyleLogo }) {
  const { file, mono, currentColor, ink } = logo
  const relations = useRelations()
  const previewOnSheet = useLogoPreview()
  const [clear, setClear] = usePreviewValue(logo.clearSpace ?? 0.5, busy)
  const [size, setSize] = usePreviewValue(logoSize(logo), busy)
  // Width over height. 3 is a guess that serves for the layout until the image has loaded.
  const [aspect, setAspect] = useState(3)
  const mark = useRef<HTMLDivElement>(null)
  /** Pixels of the logo's height, which both measures refer to. */
  const height = () => mark.current?.offsetHeight || tallest

  // Both measures share these handlers. A preview goes to the stage and to the sheet, and
  // cancelling must reset both, or one would keep showing a value that was given up. Committing
  // sends the edit and leaves the previews alone.
  const measure = (field: 'clearSpace' | 'size', show: (value: number | null) => void) => ({
    onPreview: (value: number) => {
      show(value)
      previewOnSheet({ file, patch: { [field]: value } })
    },
    onCancel: () => {
      show(null)
      previewOnSheet(null)
    },
    onCommit: (value: number) => onEdit({ op: 'logoEntry', file, [field]: value }),
  })
  const clearSpace = { value: clear, pxPerUnit: height, ...clearRange, ...measure('clearSpace', setClear) }
  // One unit is the size of the body text: a 56px logo at size 2 stands beside 28px text, so a
  // drag of 28px is one step of 1. For the clear space a unit is the full 56px.
  const ownSize = { value: size, pxPerUnit: () => height() / size, ...sizeRange, ...measure('size', setSize) }
  const scrub = (options: Parameters<typeof startScrub>[1]) => (event: PointerEvent<HTMLElement>) => {
    if (!busy) startScrub(event, options)
  }

  const { background, foreground } = schemeColors(canvas, scheme)
  const look = logoInScheme(canvas, logo, scheme)
  // A plate replaces the background of the scheme, and the text colour is then chosen to be
  // readable on it, as the scheme's foreground may not be. The variables come first so that these
  // two win.
  const ground = {
    ...schemeVariables(canvas, scheme),
    background: look.plate ?? background,
    color: look.plate ? readableOn(look.plate, '#ffffff', '#000000') : foreground,
  } as CSSProperties
  // The logo and its space on both sides must fit the width. With aspect 3 and clear space 0.5 the
  // divisor is 4, so a container 216px wide allows (216 - 56) / 4 = 40px, less than `tallest`, and
  // the smaller value wins.
  const width = `(100cqw - 56px) / ${(aspect + 2 * clear).toFixed(3)}`
  // The same for the height, where the logo itself counts as 1: clear space 0.5 gives a divisor of
  // 2.
  const room = `(100cqh - 96px) / ${(1 + 2 * clear).toFixed(3)}`
  return (
    <div className="style-stage" style={ground}>
      <div className="style-stage-fit" style={{ '--lh': `min(${tallest}px, ${width}, ${room})` } as CSSProperties}>
        <div className="style-stage-space" style={{ padding: `calc(var(--lh) * ${clear})` }}>
          {edges.map(({ side, axis, sign }) => (
            <span
              key={side}
              className={`style-stage-edge style-stage-edge--${side}`}
              title="Drag to change the clear space"
              onPointerDown={scrub({ ...clearSpace, axis, sign })}
            />
          ))}
          {relations && (
            <ScrubTag
              {...clearSpace}
              className="style-stage-tag--clear"
              label="clear"
              axis="y"
              sign={-1}
              disabled={busy}
            />
          )}
          <div className="style-stage-logo" ref={mark}>
            <Logomark
              src={brandFileUrl(kitId, file)}
              height="var(--lh)"
              mono={mono || currentColor}
              color={look.ink}
              ink={ink ? look.ink : null}
              onLoad={({ naturalWidth, naturalHeight }) => {
                // An image can load without natural dimensions. Dividing by zero would put
                // Infinity or NaN into the CSS length above, so the guess stays instead.
                if (naturalWidth && naturalHeight) setAspect(naturalWidth / naturalHeight)
              }}
            />
            <span
              className="style-stage-size"
              title="Drag to change the size"
              onPointerDown={scrub({ ...ownSize, axis: 'both' })}
            />
          </div>
        </div>
        <p
          className="style-stage-body"
          style={{
            fontFamily: `${JSON.stringify(styleFontFace(kitId, 'body'))}, sans-serif`,
            fontSize: `calc(var(--lh) / ${size})`,
          }}
        >
          <span>Body text</span>
          {relations && (
            <ScrubTag
              {...ownSize}
              className="style-tag--inline"
              label="size"
              axis="x"
              format={(value) => `${shortNumber(value)}× body`}
              disabled={busy}
            />
          )}
        </p>
      </div>
    </div>
  )
}
