/*
 * Draws one row of the settings table with the control that its kind asks for. SettingRow gathers
 * the editor's parts into a target and passes it to the control, which calls the setting's own
 * read and write with it; the controls for buttons, lists and switches keep no state themselves.
 * Colours are the exception: they read and write a field of the configuration store directly and
 * fall back on the theme.
 */
import { isRGBAColor } from 'editor-kit/api'
import { parseCssColor, rgbaToHex } from 'editor-kit/ui/design-rules'
import {
  Button,
  Checkbox,
  ColorPreviewField,
  GenericLabel,
  isSmallViewport,
  joinLabels,
  LabeledGroup,
  parseCssColorToRGBA,
  SectionRow,
  Separator,
  Tooltip,
  useThemeToken,
} from 'editor-kit/ui/design-system'
import { useEditorContainer, useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { ChoiceSelect, ColorSelection, followsDesign, useEditorScale } from 'editor-kit/ui/frame'
import { useConfigurationStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import type { ButtonsSetting, ColorSetting, ListSetting, SettingsRow, SettingsTarget, SwitchSetting } from './Setting'
import styles from './SettingRow.module.css'

/**
 * Collects everything a setting may need in one object, built anew on each render. It calls hooks,
 * so it may only be used while a component renders.
 */
function useSettingsTarget(): SettingsTarget {
  const facade = useEngineFacade()
  return {
    trelvo: useEditorSDK(),
    facade,
    engine: facade.engine,
    configuration: useConfigurationStore(),
    scale: useEditorScale(),
  }
}

/** Each row follows what it reads, so that a change draws no others anew. */
export const SettingRow = followsDesign(function SettingRow({ row }: { readonly row: SettingsRow }) {
  // Comes before the early returns, because hooks have to run in the same order on every render,
  // also when the row turns out to be hidden.
  const target = useSettingsTarget()
  // Parts bring their own component and have no isShown, so they are dealt with before that check.
  if (row.kind === 'part') return <row.Part />
  if (row.isShown && !row.isShown(target)) return null
  switch (row.kind) {
    case 'separator':
      return (
        <SectionRow>
          <Separator />
        </SectionRow>
      )
    case 'buttons':
      return <Buttons setting={row} target={target} />
    case 'list':
      return <List setting={row} target={target} />
    case 'switch':
      return <Switch setting={row} target={target} />
    case 'color':
      return <ColorField setting={row} />
  }
})

interface ControlProps<Kind> {
  readonly setting: Kind
  readonly target: SettingsTarget
}

const Buttons = followsDesign(function Buttons({ setting, target }: ControlProps<ButtonsSetting>) {
  const t = useTranslate()
  const isSmall = isSmallViewport()
  // The translation keys of the options start with the label's key unless the setting names
  // another in texts.
  const { label, texts = label, options, describe } = setting
  // A setting that needs room is disabled in a small viewport whatever its own isDisabled says,
  // which is then not asked.
  const isDisabled = (setting.needsRoom && isSmall) || setting.isDisabled?.(target)
  const chosen = setting.read(target)
  return (
    <SectionRow className={options.length > 2 ? styles.wide : styles.row}>
      <LabeledGroup label={t(label)} isDisabled={isDisabled}>
        {options.map(({ name, value, text = value }) => {
          // The text defaults to the value itself, so a value of false without a text looks up the
          // key ending in '.false', and its description under '.false.description'.
          const key = `${texts}.${text}`
          // With describe, the setting supplies both texts itself and the description also shows
          // as a tooltip. Without it, the description is only part of the button's accessible
          // name.
          const shown = describe?.(value, t) ?? { label: t(key), description: t(`${key}.description`) }
          return (
            <Tooltip key={name} label={describe && shown.description}>
              <Button
                name={name}
                aria-label={joinLabels(shown.label, shown.description)}
                centered
                isActive={value === chosen}
                isDisabled={isDisabled}
                onClick={() => setting.write(target, value)}
              >
                {shown.label}
              </Button>
            </Tooltip>
          )
        })}
      </LabeledGroup>
    </SectionRow>
  )
})

const List = followsDesign(function List({ setting, target }: ControlProps<ListSetting>) {
  const t = useTranslate()
  const { name, label, description, describe } = setting
  const options = setting.options(target, t)
  const value = setting.read(target)
  // Takes the label of the matching option, then the setting's own description of a value that
  // isn't offered, then the raw value. The last fallback covers an undefined value, so there is
  // always a string to show.
  const chosen = options.find((option) => option.value === value)?.label ?? describe?.(value, t) ?? value ?? ''
  return (
    <SectionRow className={styles.row}>
      <GenericLabel>{t(label)}</GenericLabel>
      <ChoiceSelect
        name={name}
        aria-label={joinLabels(chosen, t(description ?? label))}
        value={value}
        groups={[options]}
        otherwise={{ label: chosen }}
        onChange={(next) => setting.write(target, next)}
      />
    </SectionRow>
  )
})

const Switch = followsDesign(function Switch({ setting, target }: ControlProps<SwitchSetting>) {
  const t = useTranslate()
  return (
    <SectionRow>
      <Checkbox
        name={setting.name}
        icon="@zelvan/Edit"
        label={t(setting.label)}
        checked={setting.read(target)}
        onChange={(isOn) => setting.write(target, isOn)}
      />
    </SectionRow>
  )
})

const black = { r: 0, g: 0, b: 0, a: 1 }

/**
 * Gets no target, since it works on the configuration store and the theme variable alone.
 */
const ColorField = observer(function ColorField({ setting }: { readonly setting: ColorSetting }) {
  const t = useTranslate()
  const configuration = useConfigurationStore()
  const container = useEditorContainer()
  const { name, field, variable } = setting
  // Tells of another theme, yet not of a custom colour that is gone: the colour is read again.
  useThemeToken(variable)
  const chosen = configuration[field]
  // The theme's colour is used if none was chosen, and also if the stored text can't be parsed as
  // a colour.
  const color = (chosen && parseCssColor(chosen)) || parseCssColorToRGBA(variable, black, container)
  return (
    <SectionRow className={styles.row}>
      <GenericLabel>{t(setting.label)}</GenericLabel>
      <ColorPreviewField
        name={name}
        aria-label={t(`${setting.label}.description`)}
        previewColor={rgbaToHex(color)}
        hidePreviewLabel
      >
        <ColorSelection
          name={name}
          color={color}
          includeAlpha
          setColor={(next) => {
            // A colour of another kind can't be written as hex here, so it is ignored and the
            // stored one stays.
            if (!isRGBAColor(next)) return
            const text = rgbaToHex(next, true)
            // The field is observable state of a MobX store, so it is written inside an action.
            runInAction(() => {
              configuration[field] = text
            })
            // Returns the colour as read back from the stored text. Hex has only 256 steps for
            // each channel, so it can differ slightly from the one that was picked.
            return parseCssColor(text)
          }}
        />
      </ColorPreviewField>
    </SectionRow>
  )
})
