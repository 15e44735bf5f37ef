/*
 * Renders one highlight inside a sample text, set in the text style of a role that the highlight
 * applies to. A highlight with tones colours the two halves of a line, and one without them sets
 * the middle part of the sample apart by its own CSS. Below stand its name, its kind and where it
 * is used.
 */
import type { CSSProperties } from 'react'
import type { StyleEffect } from 'renderer/bridge'
import { tonesOf } from '../../canvas/texts/sampleLayout'
import { partsOf, sampleParts, twoToneSamples } from '../../canvas/texts/sampleTexts'
import { twoToneSplit } from '../../canvas/texts/writing'
import { effectCss, effectKindLabels, textRoleLabel, textStyleCss, textStyleIn } from '../../document'
import type { CardInputs } from '../CardInputs'

/** A highlight in a line of the text that it belongs to. */
export function HighlightRow({ kitId, canvas, scheme, highlight }: CardInputs & { readonly highlight: StyleEffect }) {
  const { index, name, kind, appliesTo, split } = highlight
  const isGeneral = index === canvas.generalHighlight
  // The general highlight is shown as display text whatever it lists, and others take the first
  // role they list.
  const role = isGeneral ? 'display' : (appliesTo?.[0] ?? 'display')
  const textStyle = textStyleIn(canvas, role, scheme)
  // A role without sample parts borrows the words of display but keeps its own text style.
  const [before, middle, after] = partsOf(sampleParts[role] ? role : 'display')
  const tones = tonesOf(highlight, scheme)
  const sample = () => {
    if (!tones) {
      return (
        <>
          {before}
          <em className="sc-emph" style={effectCss(highlight, kitId, canvas.fonts)}>
            {middle}
          </em>
          {after}
        </>
      )
    }
    const [lead, rest] = twoToneSplit(twoToneSamples[role] ?? before + middle + after, split ?? undefined)
    return (
      <>
        <span data-tone="lead" style={{ color: tones.lead ?? undefined }}>
          {lead}
        </span>
        <span data-tone="rest" style={{ color: tones.rest ?? undefined }}>
          {rest}
        </span>
      </>
    )
  }
  // An empty list joins to an empty string, so `||` covers it as well as a missing list.
  const usedIn = isGeneral ? "the style's highlight" : appliesTo?.map(textRoleLabel).join(', ') || 'not in use'
  // The size follows the spread to replace that of the text style. A ratio of 3 is held to 2, and
  // a missing one becomes 1.6; with `--u` at 15px these are 30px and 24px.
  const css = {
    ...(textStyle && textStyleCss(textStyle, kitId)),
    fontSize: `calc(var(--u) * ${textStyle?.ratio ? Math.min(2, textStyle.ratio) : 1.6})`,
  } as CSSProperties
  return (
    <div className="style-highlight-row">
      <p className="style-type-sample" style={css}>
        {sample()}
      </p>
      <div className="style-type-meta">
        <b>{name}</b>
        <span>
          {effectKindLabels[kind]} · {usedIn}
        </span>
      </div>
    </div>
  )
}
