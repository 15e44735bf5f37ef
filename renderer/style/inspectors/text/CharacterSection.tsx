/*
 * Edits the typeface, weight, slant, size, line height, case and spacing of a text role. Which
 * weights, bold and italic the typeface offers is worked out once per render, and the toggles and
 * the weight menu are drawn from that. The font and its variants are changed through callbacks of
 * the parent, while the other settings go out as single fields through edit. Weight and slant
 * travel together, so a control that changes one passes the other on as it stands.
 */
import type { TextStyle } from 'renderer/bridge'
import {
  IkIcon,
  IkMenuButton,
  IkRow,
  IkSection,
  IkSegmented,
  IkSelect,
  IkStepper,
  IkToggleButton,
  IkToggles,
} from 'renderer/inspector-kit'
import { fontWeightChoices, isItalic, missingFontShownIn, styleFontFace, weightLabel } from '../../document'
import { useRelations } from '../../panel/relations'
import type { InspectorInputs } from '../frame/InspectorInputs'
import { letterCases } from '../letterCases'
import type { TextSectionProps } from './TextStyleInspector'

/**
 * A variant is a full pair of weight and slant, never one of them alone.
 */
interface CharacterSectionProps extends TextSectionProps {
  readonly onFont: () => void
  readonly onVariant: (weight: number, italic: boolean) => void
}

/** Typeface, size and setting of a text role. */
export function CharacterSection(props: CharacterSectionProps) {
  const { kitId, canvas, busy, textStyle, edit, onFont, onVariant } = props
  const { id, font, ratio, lineHeight, tracking } = textStyle
  // Decides whether the size carries its "× body" unit. The body role can't change its size here,
  // being the measure the others are given in.
  const relations = useRelations()
  // The bold toggle goes to the weight in bold.next and does nothing if there is none. Italic
  // stays usable while pressed even if the typeface has no italic, so that it can be switched off;
  // without a known weight it uses 400. The weight menu needs a current weight, and one that isn't
  // among the choices shows as the placeholder, with no option selected.
  const { weights, current, bold, italic, menu } = fontWeightChoices(canvas, textStyle, !!props.fonts)
  // Passed along with each weight change, so picking another weight doesn't lose the italic.
  const slant = isItalic(textStyle)
  // Draws each menu option in its own weight and slant. The face name is put through
  // JSON.stringify because a CSS family name with spaces or odd characters needs quotes.
  const inWeight = (weight: number) => ({
    fontFamily: JSON.stringify(styleFontFace(kitId, font)),
    fontWeight: weight,
    fontStyle: slant ? 'italic' : undefined,
  })
  return (
    <IkSection title="Character">
      <IkRow label="Font">
        <IkMenuButton label="Font" disabled={busy} onClick={onFont}>
          {fontText(canvas, textStyle)}
        </IkMenuButton>
      </IkRow>
      <IkRow label="Weight">
        <IkToggles>
          <IkToggleButton
            label="Bold"
            pressed={bold.pressed}
            title={bold.available ? 'Bold' : 'This typeface has no regular and bold pair'}
            disabled={busy || !bold.available}
            onChange={() => bold.next !== undefined && onVariant(bold.next, slant)}
          >
            <IkIcon name="Bold" />
          </IkToggleButton>
          <IkToggleButton
            label="Italic"
            pressed={italic.pressed}
            title={italic.available || italic.pressed ? 'Italic' : 'This typeface has no italic'}
            disabled={busy || !(italic.available || italic.pressed)}
            onChange={(next) => onVariant(current ?? 400, next)}
          >
            <IkIcon name="Italic" />
          </IkToggleButton>
        </IkToggles>
      </IkRow>
      {menu && current !== undefined && (
        <IkRow label="">
          <IkSelect
            label="Font weight"
            value={weights.includes(current) ? String(current) : null}
            options={weights.map((weight) => ({
              id: String(weight),
              label: weightLabel(weight),
              style: inWeight(weight),
            }))}
            placeholder={weightLabel(current)}
            disabled={busy}
            onChange={(weight) => onVariant(Number(weight), slant)}
          />
        </IkRow>
      )}
      <IkRow label="Size">
        <IkStepper
          label="Size"
          value={ratio}
          step={0.05}
          min={0.3}
          max={8}
          unit={relations ? '× body' : undefined}
          disabled={id === 'body'}
          onCommit={(next) => edit({ ratio: next })}
        />
      </IkRow>
      <hr />
      <IkRow label="Line Height">
        <IkStepper
          label="Line Height"
          value={lineHeight}
          start={font === 'display' ? 1.15 : 1.45}
          step={0.05}
          min={0.5}
          max={3}
          onCommit={(next) => edit({ lineHeight: next })}
        />
      </IkRow>
      <hr />
      <IkRow label="Letter Case">
        <IkSegmented
          label="Letter Case"
          value={textStyle.case ?? (id === 'eyebrow' ? 'uppercase' : 'none')}
          options={letterCases}
          disabled={busy}
          onChange={(next) => edit({ case: next })}
        />
      </IkRow>
      <IkRow label="Letter Spacing">
        <IkStepper
          label="Letter Spacing"
          value={tracking ?? 0}
          step={0.005}
          min={-0.5}
          max={0.5}
          decimals={3}
          onCommit={(next) => edit({ tracking: next })}
        />
      </IkRow>
    </IkSection>
  )
}

/**
 * The text on the font button. A family from the canvas's fonts wins over the one in the text
 * style. With no name at all, the message tells an empty font list ("Font not found") from a list
 * where this role's face has no match. A missing font gets an asterisk and the typeface shown in
 * its place, as in "Name* · shown in Other".
 */
function fontText({ fonts }: InspectorInputs['canvas'], { font, family, missing, shownIn }: TextStyle): string {
  const name = fonts.find(({ face }) => face === font)?.family ?? family
  if (!name) return fonts.length ? 'No typeface assigned' : 'Font not found'
  return missing ? `${name}* · shown in ${shownIn ?? missingFontShownIn()}` : name
}
