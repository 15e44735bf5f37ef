/*
 * Draws a select whose options are identified by id but whose changes are reported as whole
 * SelectValue objects. BuilderSelect decides on the surroundings, a panel row or a compact pair of
 * label and control, and ValueSelect builds the control itself. The trigger button, the options
 * and the change handler are shared by the plain and the searchable form.
 */
import { GenericLabel, joinLabels, type PopoverProps, Select } from 'editor-kit/ui/design-system'
import { useTranslate } from 'editor-kit/ui/translations'
import { CustomIcon } from '../../custom-icon'
import type { Label, SelectItem, SelectValue } from '../itemProps'
import styles from './BuilderSelect.module.css'
import { ItemButton } from './ItemButton'
import { SectionElement } from './SectionElement'

interface BuilderSelectProps extends SelectItem {
  readonly builderName: string
  readonly id: string
  readonly insideButtonGroup?: boolean
  /** For bars: the label stands beside the select. */
  readonly compact?: boolean
  readonly translateLabel: (label: Label | undefined) => string | undefined
}

/** A declared choice of one value. */
export function BuilderSelect(props: BuilderSelectProps) {
  const { id, inputLabel, inputLabelPosition, isDisabled, insideButtonGroup, compact, suffix, translateLabel } = props
  const label = translateLabel(inputLabel)
  const select = <ValueSelect {...props} />
  // In a panel, SectionElement takes care of the label, its position and the suffix. Within a
  // button group it is told to leave out the section elements.
  if (!compact)
    return (
      <SectionElement
        id={id}
        inputLabel={label}
        inputLabelPosition={inputLabelPosition}
        isDisabled={isDisabled}
        withoutSectionElements={insideButtonGroup}
        suffix={suffix}
        suffixTooltip={translateLabel(suffix?.tooltip)}
      >
        {select}
      </SectionElement>
    )
  // The compact form shows neither a suffix nor a label position, and the label appears only if
  // its translation isn't empty.
  return (
    <div className={styles.compact}>
      {label && <GenericLabel isDisabled={isDisabled}>{label}</GenericLabel>}
      {select}
    </div>
  )
}

function ValueSelect({ builderName, id, translateLabel, value, setValue, values, ...item }: BuilderSelectProps) {
  const t = useTranslate()
  // The text that the search compares. An option without a label can still be found by its id.
  const textOf = (option: SelectValue) => translateLabel(option.label) ?? option.id
  // Copes with a missing value even though the type requires one: the button then has no text and
  // no option is marked as chosen.
  const chosenText = value && translateLabel(value.label)
  const label = translateLabel(item.inputLabel)
  const tooltip = translateLabel(item.tooltip)
  // The list is named by the input label or, without one, by the tooltip.
  const list = { 'aria-label': label ?? tooltip, value: value?.id }

  // With an input label, the accessible name combines the chosen text and that label. Without one,
  // no aria-label is set here.
  const trigger: PopoverProps['children'][0] = (reference, { isOpen }) => (
    <ItemButton
      {...reference}
      {...(label && { 'aria-label': joinLabels(chosenText, label) })}
      name={`${builderName}-Select-${id}`}
      label={chosenText}
      tooltip={tooltip}
      icon={value?.icon}
      trailingIcon={isOpen ? '@zelvan/TriangleUp' : '@zelvan/TriangleDown'}
      isDisabled={item.isDisabled}
      isLoading={item.isLoading}
      loadingProgress={item.loadingProgress}
    />
  )
  const choose = (chosen: string) => {
    // Select.Options reports only an id, so the full value is looked up. With the values 'a' and
    // 'b', choosing 'b' passes the second object to setValue; an id that isn't among the values
    // changes nothing.
    const found = values.find((option) => option.id === chosen)
    if (found) setValue(found)
  }
  // Takes the list as an argument because the searchable form shows only the values that match.
  const options = (shown: readonly SelectValue[]) =>
    shown.map((option) => (
      <Select.Option
        key={option.id}
        value={option.id}
        icon={option.icon && <CustomIcon customIcon={option.icon} iconSize="normal" />}
      >
        {translateLabel(option.label)}
      </Select.Option>
    ))

  if (!item.searchable)
    return (
      <Select placement="bottom-start">
        {trigger}
        {() => (
          <Select.Options {...list} onChange={choose}>
            {options(values)}
          </Select.Options>
        )}
      </Select>
    )
  // Here Select gets the values and extractString to do the filtering, and it hands back the
  // remaining values along with the search header for the top of the list.
  return (
    <Select
      placement="bottom-start"
      values={values}
      extractString={textOf}
      searchPlaceholder={translateLabel(item.searchPlaceholder)}
      searchLabel={t('common.search')}
      clearButtonAriaLabel={t('component.library.clearSearch')}
    >
      {trigger}
      {({ values: shown, searchHeader }) => (
        <Select.Options {...list} onChange={choose} header={searchHeader}>
          {options(shown)}
        </Select.Options>
      )}
    </Select>
  )
}
