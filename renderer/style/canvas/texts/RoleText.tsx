/*
 * Draws the sample text of a role inside a row of the sheet. `sampleLayout` first decides how the
 * text is divided: into coloured runs, two tones or paragraphs of pieces. Its parts are then
 * wrapped in the role's effects and ground, and after that in a chip if the role has a surface.
 * Highlighted words are targets of their own within the row, which selects the role. The list
 * follows outside the chip.
 */
import { type CSSProperties, Fragment, type ReactNode } from 'react'
import type { StyleEffect, TextDetails, TextStyle } from 'renderer/bridge'
import { brandFileUrl } from 'renderer/rules'
import { effectCss, effectiveHighlight, effectsOf, mergedEffectCss, type StyleSelection } from '../../document'
import { type Drawing, useSheet, useTarget } from '../sheet/SheetContext'
import { paintCss, runCss, unitCalc } from './detailCss'
import { ListSample } from './ListSample'
import { type Piece, sampleLayout } from './sampleLayout'

interface RoleTextProps {
  readonly drawing: Drawing
  readonly textStyle: TextStyle
  /** The pairing shows the role's list by itself. */
  readonly listElsewhere?: boolean
}

/** The sample of a text role with all its details: emphasis, links, coloured words, a ground, a list. */
export function RoleText({ drawing, textStyle, listElsewhere }: RoleTextProps) {
  const { scheme, document } = drawing
  const { details } = textStyle
  const layout = sampleLayout(document, textStyle, scheme)
  const highlight = effectiveHighlight(document, textStyle)
  // Effects and ground go around what is passed in. Paragraphs are passed one by one, so a ground
  // ends with its paragraph and doesn't fill the gap before the next.
  const dressed = (content: ReactNode) => <Dressed textStyle={textStyle}>{content}</Dressed>

  const content = () => {
    switch (layout.kind) {
      case 'runs':
        return dressed(
          layout.runs.map(({ text, run }, index) => {
            // Plain text has a null run: it looks up place -1, finds nothing and is returned
            // without a span. So is a run whose place isn't in the details.
            const { name, color } = details?.runs?.[run ?? -1] ?? {}
            return name === undefined ? (
              text
            ) : (
              <span key={index} className="sc-run" data-run={name} style={{ color: paintCss(color, scheme) }}>
                {text}
              </span>
            )
          }),
        )
      case 'twoTone': {
        const { tones, lead, rest } = layout
        // The space between the tones is drawn outside the emphasis, so no effect or click area
        // covers it. For a rest of " world " the slice is the first 1 character, and the emphasis
        // holds "world" without the space at its end.
        const text = rest.trimStart()
        return dressed(
          <>
            <span data-tone="lead" style={{ color: tones.lead ?? undefined }}>
              {lead}
            </span>
            {rest.slice(0, rest.length - text.length)}
            {highlight && (
              <Emphasis drawing={drawing} highlight={highlight} tone={tones.rest}>
                {text.trimEnd()}
              </Emphasis>
            )}
          </>,
        )
      }
      case 'paragraphs': {
        const pieces = layout.paragraphs.map((paragraph) =>
          dressed(
            paragraph.map((piece, index) => (
              <PieceText key={index} piece={piece} details={details} drawing={drawing} highlight={highlight} />
            )),
          ),
        )
        // One paragraph needs no block around it. With several, the space between them keeps their
        // words apart in the plain text, and the margin starts at the second.
        if (pieces.length === 1) return pieces[0]
        return pieces.map((piece, index) => (
          <Fragment key={index}>
            {index > 0 && ' '}
            <span className="sc-para" style={index > 0 ? { marginTop: `${textStyle.paragraphSpacing}em` } : undefined}>
              {piece}
            </span>
          </Fragment>
        ))
      }
    }
  }

  return (
    <>
      {details?.surface ? (
        <span className="sc-chip" data-kind={details.surface.kind} style={chipCss(details.surface, scheme)}>
          {content()}
        </span>
      ) : (
        content()
      )}
      {details?.list && !listElsewhere && <ListSample list={details.list} scheme={scheme} />}
    </>
  )
}

/** The role's effects, and the colour behind its letters. */
function Dressed({ textStyle, children }: { readonly textStyle: TextStyle; readonly children: ReactNode }) {
  const { styleId } = useSheet()
  const effects = effectsOf(textStyle)
  // A background without an object gives undefined for both, which counts as switched off.
  const { enabled, color } = textStyle.background ?? {}
  const text = effects.length ? (
    <span className="sc-effects" style={mergedEffectCss(effects, styleId)}>
      {children}
    </span>
  ) : (
    children
  )
  // A ground needs the switch and a colour. It goes around the effects, so it lies behind the
  // decorated letters.
  if (!enabled || !color) return text
  return (
    <span className="sc-ground" style={{ backgroundColor: color }}>
      {text}
    </span>
  )
}

interface PieceTextProps {
  readonly piece: Piece
  readonly details: TextDetails | null | undefined
  readonly drawing: Drawing
  readonly highlight: StyleEffect | undefined
}

/**
 * The assertions below rely on `sampleLayout`: it may give an emphasis only with a highlight, and
 * a link or term only with details of that kind. A new kind of piece needs its own case here.
 */
function PieceText({ piece: { kind, text }, details, drawing, highlight }: PieceTextProps) {
  const { scheme } = drawing
  switch (kind) {
    case 'plain':
      return text
    case 'emphasis':
      return (
        // biome-ignore lint/style/noNonNullAssertion: nothing is emphasised without one
        <Emphasis drawing={drawing} highlight={highlight!}>
          {text}
        </Emphasis>
      )
    case 'link':
    case 'term':
      return (
        // biome-ignore lint/style/noNonNullAssertion: there are links and terms only with their details
        <span className={`sc-${kind}`} style={runCss(details![kind]!, scheme)}>
          {text}
        </span>
      )
    case 'stop':
      return (
        <span className="sc-stop" style={{ color: paintCss(details?.writing?.stopColor, scheme) }}>
          {text}
        </span>
      )
  }
}

interface EmphasisProps {
  readonly drawing: Drawing
  readonly highlight: StyleEffect
  /** The second colour of a text in two. */
  readonly tone?: string | null
  readonly children: string
}

/** Words as the style highlights them. They select the highlight, not the text around. */
function Emphasis({ drawing: { document }, highlight, tone, children }: EmphasisProps) {
  const { styleId } = useSheet()
  // The stroke's aspect is height by width, while CSS wants width by height, hence the division
  // below. An aspect of 0.25 gives a ratio of 4, one above 0.5 is held at 2, and a missing, zero
  // or negative one gives 10.
  const { index, kind, strokeFile, strokeAspect } = highlight
  // The general highlight is told apart by its index alone, because it is selected as a target
  // without an index.
  const target: StyleSelection =
    index === document.generalHighlight ? { kind: 'generalHighlight' } : { kind: 'highlight', index }
  // The handler stops the event, or the click would go on to the row and select the text role
  // instead.
  const { isSelected, onClick } = useTarget(target)
  // Undefined means no two tones, while null means a second tone without a colour. With null the
  // words still count as the rest and inherit their colour, and `effectCss` is left out.
  const isTone = tone !== undefined
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: the inspector of the text leads there by keyboard
    // biome-ignore lint/a11y/noStaticElementInteractions: the inspector of the text leads there by keyboard
    <span
      className={`sc-emph${isSelected ? ' is-selected' : ''}`}
      data-kind={kind}
      data-tone={isTone ? 'rest' : undefined}
      style={isTone ? { color: tone ?? undefined } : effectCss(highlight, styleId, document.fonts)}
      onClick={onClick}
    >
      {children}
      {kind === 'underline' && strokeFile && (
        <img
          className="sc-stroke"
          src={brandFileUrl(styleId, strokeFile)}
          alt=""
          style={{ aspectRatio: 1 / strokeHeight(strokeAspect) }}
        />
      )}
    </span>
  )
}

/** Times its width. */
const strokeHeight = (aspect: number | null | undefined) =>
  aspect && aspect > 0 ? Math.min(0.5, Number(aspect.toFixed(3))) : 0.1

function chipCss(surface: NonNullable<TextDetails['surface']>, scheme: string): CSSProperties {
  const { fill, border, borderWidth, radius, padding } = surface
  // The border is painted as an inset shadow, so it takes no room and doesn't move the text. A
  // thin one is held at 1 pixel at least; a width of 0 or a border without a colour draws no line.
  const line = paintCss(border, scheme)
  return {
    background: paintCss(fill, scheme),
    borderRadius: unitCalc(radius),
    padding: `${padding.y}em ${padding.x}em`,
    ...(line && borderWidth > 0 && { boxShadow: `inset 0 0 0 max(1px, ${unitCalc(borderWidth)}) ${line}` }),
  }
}
