/*
 * Turns declared inputs into nodes that hold a labelled control, and pushes them with a flag that
 * tells whether the keyboard can reach them. Most inputs go through _pushRow, which gets the
 * translated label and suffix from _row and leaves the layout to SectionElement. Values come from
 * the declaration, and edits go back through its setValue, so the builder itself holds no input
 * state.
 */
import { toSRGBColors } from 'editor-kit/ui/design-rules'
import {
  ColorPreviewField,
  NumberField,
  type PromptAttachments,
  PromptField,
  SliderInput,
  TextAreaField,
  TextField,
} from 'editor-kit/ui/design-system'
import type { ReactNode } from 'react'
import { ColorSelection } from '../../color-selection'
import { CustomIcon } from '../../custom-icon'
import { BaseBuilder } from '../BaseBuilder'
import type {
  ColorInputItem,
  NumberInputItem,
  PromptInputItem,
  RowItem,
  SelectItem,
  SliderItem,
  TextAreaItem,
  TextInputItem,
} from '../itemProps'
import { BuilderSelect } from '../items/BuilderSelect'
import { SectionElement, type SectionElementProps } from '../items/SectionElement'

/**
 * Whole items may be passed as a row, since _row picks out the few fields it needs and ignores the
 * others.
 */
type Row = RowItem & { readonly isDisabled?: boolean }

/** Fields show what their owner answers; a plain setter takes every value as it is. */
const answerWithValue =
  <Value,>(setValue: (value: Value) => void) =>
  (value: Value): Value => {
    // The setter's own result is dropped: the field gets back what it wrote, even if the setter
    // stored something else.
    setValue(value)
    return value
  }

/** The inputs of panels, each in a row with its label. */
export abstract class InputBuilder extends BaseBuilder {
  /**
   * The id goes to the input element and to labelFor alike, which ties the label to the field.
   * Unless requireConfirm is false, the field is set to commit on confirmation instead of
   * immediately.
   */
  TextInput(id: string, { value, setValue, requireConfirm = true, ...row }: TextInputItem): void {
    this._pushRow(
      'TextInput',
      id,
      row,
      <TextField
        name={`${this.name}-TextInput-${id}`}
        inputProps={{ id, 'data-cy': `${this.name}-TextInput-${id}` }}
        value={value}
        onWrite={answerWithValue(setValue)}
        isDisabled={row.isDisabled}
        onKeyboardCommit={null}
        commitMode={requireConfirm ? 'confirm' : 'immediate'}
      />,
      { labelFor: id },
    )
  }

  /**
   * A label on top takes the suffix up beside it; with a label on the left, or none, the suffix
   * stays next to the text area.
   */
  TextArea(id: string, { value, setValue, placeholder, inputLabelPosition = 'top', ...item }: TextAreaItem): void {
    const row = this._row(id, { ...item, inputLabelPosition })
    const isBelowLabel = row.inputLabel && inputLabelPosition === 'top'
    const { suffix, suffixTooltip, ...unfollowed } = row
    const besideLabel = {
      ...unfollowed,
      suffixForInputLabelTop: suffix,
      suffixForInputLabelTopTooltip: suffixTooltip,
    }
    // SectionElement draws only the control when it has a block and no label, so the block is
    // asked for only without a suffix. An unlabelled area with a suffix thus gets a row that holds
    // both.
    this._push({
      id,
      type: 'TextArea',
      focusable: !item.isDisabled,
      node: (
        <SectionElement {...(isBelowLabel ? besideLabel : row)} labelFor={id} multiline withSectionBlock={!suffix}>
          <TextAreaField
            name={`${this.name}-TextArea-${id}`}
            inputProps={{ id }}
            placeholder={this._translateLabel(placeholder)}
            value={value}
            onWrite={answerWithValue(setValue)}
            isDisabled={item.isDisabled}
          />
        </SectionElement>
      ),
    })
  }

  /**
   * The label is on top whatever position was declared, because inputLabelPosition is set after
   * the row is spread. The suffix moves up beside the label, as in TextArea.
   */
  PromptInput(id: string, { value, setValue, placeholder, attachments, ...item }: PromptInputItem): void {
    const { suffix, suffixTooltip, ...row } = this._row(id, item)
    this._push({
      id,
      type: 'PromptInput',
      focusable: !item.isDisabled,
      node: (
        <SectionElement
          {...row}
          inputLabelPosition="top"
          labelFor={id}
          withSectionBlock
          suffixForInputLabelTop={suffix}
          suffixForInputLabelTopTooltip={suffixTooltip}
        >
          <PromptField
            id={id}
            name={`${this.name}-PromptInput-${id}`}
            placeholder={this._translateLabel(placeholder)}
            value={value}
            onWrite={answerWithValue(setValue)}
            isDisabled={item.isDisabled}
            attachments={attachments && this._describeAttachments(attachments)}
          />
        </SectionElement>
      ),
    })
  }

  NumberInput(id: string, { value, setValue, min, max, step, requireConfirm = true, ...item }: NumberInputItem): void {
    const property = this._translateLabel(item.inputLabel)
    // The stepper buttons need names of their own. With a label, its translation is put into the
    // text as the property; without one, a general text such as input.stepper.decreaseValue is
    // used.
    const label = (verb: 'decrease' | 'increase') =>
      property ? this._t(`input.stepper.${verb}`, { property }) : this._t(`input.stepper.${verb}Value`)
    this._pushRow(
      'NumberInput',
      id,
      item,
      <NumberField.Root
        name={`${this.name}-NumberInput-${id}`}
        value={value}
        onWrite={answerWithValue(setValue)}
        spec={{ min, max, step }}
        isDisabled={item.isDisabled}
        onKeyboardCommit={null}
        commitMode={requireConfirm ? 'confirm' : 'immediate'}
        hasStepper={item.showStepper}
      >
        <NumberField.Group>
          {item.showStepper && <NumberField.Decrement label={label('decrease')} />}
          <NumberField.Input id={id} />
          {item.showStepper && <NumberField.Increment label={label('increase')} />}
        </NumberField.Group>
      </NumberField.Root>,
      { labelFor: id },
    )
  }

  /**
   * The range and step go to the control together as spec, as they do for NumberInput.
   */
  Slider(id: string, { value, setValue, min, max, step, centered = false, ...row }: SliderItem): void {
    this._pushRow(
      'Slider',
      id,
      row,
      <SliderInput
        id={id}
        name={`${this.name}-Slider-${id}`}
        value={value}
        onWrite={answerWithValue(setValue)}
        spec={{ min, max, step }}
        centered={centered}
        isDisabled={row.isDisabled}
        percent="never"
        toggleLabel={this._t('input.sliderInput.toggleNumberInput')}
      />,
      { labelFor: id },
    )
  }

  /**
   * No labelFor is given here: the preview field is named by its own label, apart from the
   * inputLabel of the row. The preview shows the colour converted to sRGB, while the selection
   * gets the value in its own colour space and hands its choice to setValue unchanged.
   */
  ColorInput(id: string, { value, setValue, label, ...row }: ColorInputItem): void {
    const name = `${this.name}-ColorInput-${id}`
    const text = this._translateLabel(label ?? '')
    const { editor } = this._engine
    this._pushRow(
      'ColorInput',
      id,
      row,
      <ColorPreviewField
        name={name}
        label={text}
        aria-label={text}
        previewColor={toSRGBColors(value, editor)}
        isDisabled={row.isDisabled}
      >
        <ColorSelection
          name={name}
          label={text}
          showHeader={Boolean(text)}
          color={value}
          setColor={(color) => setValue(color)}
          convertColorSpace={(color, space) => editor.convertColorToColorSpace(color, space)}
        />
      </ColorPreviewField>,
    )
  }

  /**
   * Bypasses _pushRow, as BuilderSelect gets the whole item and is told whether it stands in a
   * group.
   */
  Select(id: string, item: SelectItem): void {
    this._push({
      id,
      type: 'Select',
      focusable: !item.isDisabled,
      node: (
        <BuilderSelect
          {...item}
          builderName={this.name}
          id={id}
          insideButtonGroup={this._isInGroup}
          translateLabel={(label) => this._translateLabel(label)}
        />
      ),
    })
  }

  /**
   * The two flags come before the spread, so an item can set its own; the labels come after it, so
   * the translations replace the raw texts.
   */
  private _describeAttachments(given: NonNullable<PromptInputItem['attachments']>): PromptAttachments {
    return {
      items: given.items.map((item) => ({
        isHighlighted: false,
        isSuggested: false,
        ...item,
        label: this._translateLabel(item.label),
        removeLabel: this._translateLabel(item.removeLabel),
      })),
      label: this._translateLabel(given.label ?? ''),
      addLabel: this._translateLabel(given.addLabel ?? ''),
      addIcon: given.addIcon && <CustomIcon customIcon={given.addIcon} iconSize="normal" />,
      onAdd: given.onAdd,
      maxCount: given.maxCount,
    }
  }

  /** Joined controls have no rows of their own. */
  protected get _isInGroup(): boolean {
    // Holds only while the children of a group are being declared, so it must be read during the
    // declaration and not later, when the node is drawn.
    return this._currentNesting === 'ButtonGroup'
  }

  /**
   * The suffix is passed on as declared, with its tooltip translated separately, because Suffix
   * has no translator.
   */
  protected _row(id: string, { inputLabel, inputLabelPosition, suffix, isDisabled }: Row): SectionElementProps {
    return {
      id,
      inputLabel: this._translateLabel(inputLabel),
      inputLabelPosition,
      isDisabled,
      suffix,
      suffixTooltip: this._translateLabel(suffix?.tooltip),
    }
  }

  /** A control in its row; focusable unless it is disabled. */
  protected _pushRow(type: string, id: string, item: Row, control: ReactNode, layout?: Partial<SectionElementProps>) {
    // The layout is spread last and so overrides the row; this is how Button drops its row inside
    // a group.
    this._push({
      id,
      type,
      focusable: !item.isDisabled,
      node: (
        <SectionElement {...this._row(id, item)} {...layout}>
          {control}
        </SectionElement>
      ),
    })
  }
}
