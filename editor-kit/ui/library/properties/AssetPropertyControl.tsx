/*
 * Picks an input by the type of an asset property and sends what is chosen to the asset's source.
 * On/off and enum choices are applied and told one at a time; a colour is only previewed, and its
 * button hands the path to the caller. Numbers go through a slider inside a recorded edit, and as
 * writes may overlap, that control keeps its own copy of the number and two counters to sort out
 * late answers.
 */
import { useStableCallback } from 'basics/react'
import type { Color } from 'editor-kit/api'
import type { AssetProperty, ResultAsset } from 'editor-kit/module'
import { rgbaToCss, toSRGBColors } from 'editor-kit/ui/design-rules'
import {
  Button,
  ColorPreviewButton,
  GenericLabel,
  Icon,
  LabeledGroup,
  LabeledSliderField,
  SectionBlock,
  SectionRow,
} from 'editor-kit/ui/design-system'
import { useEditorEngine } from 'editor-kit/ui/editor-context'
import { ChoiceSelect, useRecordedEdit } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { useEffect, useRef, useState } from 'react'
import { propertyLabelKey, useAssetProperties } from './useAssetProperties'

interface AssetPropertyProps {
  readonly asset: ResultAsset
  readonly property: AssetProperty
}

interface AssetPropertyControlProps extends AssetPropertyProps {
  readonly editColor: (path: string) => void
}

export function AssetPropertyControl({ editColor, ...props }: AssetPropertyControlProps) {
  const { asset, property } = props
  const { property: path, type, value, options = [] } = property
  const t = useTranslate()
  const { editor } = useEditorEngine()
  const { apply, tell } = useAssetProperties(asset)
  const label = t(propertyLabelKey(path))
  // Waits for the source before it tells, so that the undo step is made of the applied value. A
  // rejected apply leaves it untold.
  const choose = async (next: unknown) => {
    await apply(property, next)
    tell('action.property.update')
  }
  switch (type) {
    case 'Boolean':
      return (
        <SectionRow>
          <LabeledGroup label={label}>
            {([true, false] as const).map((isOn) => (
              <Button
                key={String(isOn)}
                centered
                name={`property-toggle-${isOn ? 'on' : 'off'}`}
                isActive={value === isOn}
                activeStateStyle="outline"
                onClick={() => choose(isOn)}
              >
                {t(isOn ? 'common.on' : 'common.off')}
              </Button>
            ))}
          </LabeledGroup>
        </SectionRow>
      )
    // Each option's label hangs below that of the property: option 'round' of path 'corner/style'
    // is looked up as 'property.corner.style.round'.
    case 'Enum':
      return (
        <SectionRow>
          <GenericLabel aria-hidden>{label}</GenericLabel>
          <ChoiceSelect
            name="property-toggle-on"
            activeStateStyle="outline"
            aria-label={label}
            value={String(value)}
            groups={[options.map((option) => ({ value: option, label: t(`${propertyLabelKey(path)}.${option}`) }))]}
            onChange={choose}
          />
        </SectionRow>
      )
    case 'Int':
    case 'Float':
    case 'Double':
      return (
        <SectionBlock>
          <AssetNumberControl {...props} label={label} />
        </SectionBlock>
      )
    case 'Color':
      return (
        <SectionRow>
          <GenericLabel aria-hidden>{label}</GenericLabel>
          <ColorPreviewButton
            name="property-control-color"
            aria-label={label}
            previewColor={rgbaToCss(toSRGBColors(value as Color, editor))}
            renderChevronIcon={() => <Icon icon="@zelvan/ChevronRight" />}
            onClick={() => editColor(path)}
          />
        </SectionRow>
      )
    default:
      return null
  }
}

/** Sources may keep another number than the one that was set, and take their time. */
function AssetNumberControl({ asset, property, label }: AssetPropertyProps & { readonly label: string }) {
  // Without bounds of its own a number slides from 0 to 1.
  const { property: path, value, defaultValue, min = 0, max = 1, step } = property
  const t = useTranslate()
  const { apply, read, tell } = useAssetProperties(asset)
  const [stored, setStored] = useState(Number(value))
  // One mutable object for the life of the control, read by async code that outlives a render. The
  // written count numbers the latest write begun, landed the highest one answered or failed; they
  // differ while the latest write is on its way.
  const latest = useRef({ stored, written: 0, landed: 0 }).current
  const store = (next: number) => {
    latest.stored = next
    setStored(next)
  }
  const refresh = useStableCallback(async () => {
    // Taken before the read, so that a write begun meanwhile makes the numbers differ: with landed
    // 2 here and written 3 on return, the number found is dropped.
    const order = latest.landed
    const found = await read(path)
    // What is being written tells its number itself.
    if (typeof found === 'number' && order === latest.written) store(found)
  })
  // A library lists its assets late: that it tells another value is a sign, and the source knows which one it is by now.
  useEffect(() => {
    if (Number(value) !== latest.stored) void refresh()
  }, [value, latest, refresh])

  const edit = useRecordedEdit(useEditorEngine(), {
    capture: () => ({ [path]: latest.stored }),
    record: () => tell('action.property.update'),
    onRevert: refresh,
  })
  const write = async (next: number) => {
    // Numbers the write before the first await, since answers may overtake each other. If write 2
    // lands first, landed becomes 2 and the later answer of write 1 is left out, as 1 is not above
    // 2.
    const order = ++latest.written
    try {
      await apply(property, next)
    } catch {
      // A failed write counts as answered too, or refresh would go on dropping what it reads. The
      // maximum keeps the count from falling back when a later write has landed before.
      latest.landed = Math.max(latest.landed, order)
      return latest.stored
    }
    const found = await read(path)
    if (order > latest.landed) {
      latest.landed = order
      store(typeof found === 'number' ? found : next)
    }
    return latest.stored
  }
  return (
    <LabeledSliderField
      name={`asset-property-${path}`}
      label={label}
      toggleLabel={t('input.sliderInput.toggleNumberInput')}
      spec={{ min, max, step }}
      defaultValue={typeof defaultValue === 'number' ? defaultValue : undefined}
      value={stored}
      percent="never"
      onWrite={(next) => edit.write(() => write(next)) ?? latest.stored}
      onChangeEnd={edit.end}
    />
  )
}
