/*
 * Adds to the inputs the containers, buttons and plain content of a panel. A container runs the
 * declarations of its children first and then draws the collected nodes inside its own, so it can
 * judge them before anything is rendered. Sections and button groups take their focusability from
 * what they hold, and ItemPopover uses the same flags to decide on its focus trap. Texts are
 * translated here, before they reach the components.
 */
import { classNames } from 'basics/react'
import { makerAddresses } from 'editor-kit/engine'
import {
  ButtonGroup,
  Checkbox,
  CircularProgress,
  Section,
  SectionRow,
  Tabs,
  useScrollFadeMarkers,
} from 'editor-kit/ui/design-system'
import { Fragment, type ReactNode } from 'react'
import { CustomIcon } from '../../custom-icon'
import { EditorHeading } from '../../editor-config'
import { drawNodes } from '../BaseBuilder'
import type {
  ButtonGroupItem,
  ButtonItem,
  CheckboxItem,
  DropdownItem,
  Items,
  LibraryItem,
  MediaPreviewItem,
  SectionItem,
  TabsItem,
} from '../itemProps'
import { ItemButton } from '../items/ItemButton'
import { ItemPopover, PopoverClosing } from '../items/ItemPopover'
import { isActionable, MediaPreview } from '../items/MediaPreview'
import { ScrollFadeContainer } from '../items/ScrollFadeContainer'
import { SectionElement } from '../items/SectionElement'
import { AssetLibraryItem } from './AssetLibraryItem'
import { InputBuilder } from './InputBuilder'
import styles from './PanelBuilder.module.css'

const deprecatedEntries = `AssetLibraryEntry[] is deprecated and will be removed in the future;
use string[] instead to pass a list of the asset library entries.
Read more about adding asset library entries in the documentation: ${makerAddresses.libraryEntries}`

/** The items of panels, and of whatever opens from other places: rows with labels, and every kind of input. */
export class PanelBuilder extends InputBuilder {
  protected readonly _name: string = 'PanelBuilder'

  /**
   * The collected children are kept beside the drawn ones because only they carry the focusable
   * flag. A section with a text and an enabled button is focusable; one with a text alone is not.
   */
  Section(id: string, { title, children, scrollable = false }: SectionItem): void {
    const declared = this._collectChildren('Section', children, {})
    const nodes = drawNodes(declared)
    const label = this._translateLabel(title)
    const node = scrollable ? (
      <ScrollableSection title={label}>{nodes}</ScrollableSection>
    ) : (
      <Section title={label} classNameContent={styles.section}>
        {nodes}
      </Section>
    )
    // The keyboard gets into a popover for whatever its sections hold.
    this._push({ id, type: 'Section', focusable: declared.some(({ focusable }) => focusable), node })
  }

  override Button(
    id: string,
    { label, tooltip, variant = 'regular', labelAlignment = 'center', ...item }: ButtonItem,
  ): void {
    // The label and suffix belong to the row, so they are kept from the button's props; _pushRow
    // still reads them from the whole item.
    const { inputLabel, inputLabelPosition, suffix, activeStateStyle, ...button } = item
    const text = this._translateLabel(label)
    this._pushRow(
      'Button',
      id,
      item,
      <ItemButton
        {...button}
        name={`${this.name}-Button-${id}`}
        aria-label={text}
        label={text}
        tooltip={this._translateLabel(tooltip)}
        variant={variant}
        centered={labelAlignment === 'center'}
      />,
      { withoutSectionElements: this._isInGroup },
    )
  }

  /**
   * Buttons, dropdowns and selects declared inside see that they are in a group and leave out
   * their own rows; the group's single row carries the label and suffix.
   */
  override ButtonGroup(id: string, { children, ...row }: ButtonGroupItem): void {
    // Other kinds of item, such as a TextInput, are not drawn in the group and do not count
    // towards its focusability.
    const kept = this._pushChildren('ButtonGroup', children).filter(({ type }) =>
      ['Button', 'Dropdown', 'Select'].includes(type),
    )
    this._push({
      id,
      type: 'ButtonGroup',
      focusable: kept.some(({ focusable }) => focusable),
      node: (
        <SectionElement {...this._row(id, row)}>
          <ButtonGroup>{drawNodes(kept)}</ButtonGroup>
        </SectionElement>
      ),
    })
  }

  override Dropdown(id: string, { label, tooltip, variant = 'regular', children, ...item }: DropdownItem): void {
    // The children run now, before any popover is mounted, so they get a close function that looks
    // up its target when called. Until ConnectClosing has run its effect, calling it does nothing.
    // Each declaration makes a new object, which that effect connects in turn.
    const closing = new PopoverClosing()
    const nodes = this._collectChildren('Dropdown', children, { close: closing.close })
    // As in Button, what belongs to the row is kept from the button. In the list below, separators
    // stand without a list item around them, while other nodes get one.
    const { inputLabel, inputLabelPosition, suffix, showIndicator, ...button } = item
    this._pushRow(
      'Dropdown',
      id,
      item,
      <ItemPopover
        button={{
          ...button,
          name: `${this.name}-Dropdown-${id}`,
          className: styles.block,
          label: this._translateLabel(label),
          tooltip: this._translateLabel(tooltip),
          variant,
          'aria-label': undefined,
        }}
        closing={closing}
        nodes={nodes}
        noContentPadding={false}
      >
        <ScrollFadeContainer as="ul" className={styles.dropdownContent}>
          {nodes.map(({ id, type, node }) =>
            type === 'Separator' ? <Fragment key={id}>{node}</Fragment> : <li key={id}>{node}</li>,
          )}
        </ScrollFadeContainer>
      </ItemPopover>,
      { withoutSectionElements: this._isInGroup },
    )
  }

  /**
   * The label is part of the checkbox itself, so a plain SectionRow is enough and SectionElement
   * with its separate label is not used. The icon and label position go to the checkbox too.
   */
  Checkbox(id: string, { inputLabel, inputLabelPosition, icon, value, setValue, ...item }: CheckboxItem): void {
    this._push({
      id,
      type: 'Checkbox',
      focusable: !item.isDisabled,
      node: (
        <SectionRow>
          <Checkbox
            {...item}
            name={`${this.name}-Checkbox-${id}`}
            label={this._translateLabel(inputLabel) ?? ''}
            labelPosition={inputLabelPosition}
            icon={icon && <CustomIcon customIcon={icon} iconSize="normal" />}
            checked={value}
            onChange={setValue}
          />
        </SectionRow>
      ),
    })
  }

  /**
   * The action's label is translated here and passed separately, since the component gets the item
   * with its raw texts.
   */
  MediaPreview(id: string, item: MediaPreviewItem): void {
    this._push({
      id,
      type: 'MediaPreview',
      focusable: isActionable(item),
      node: <MediaPreview id={id} {...item} actionLabel={this._translateLabel(item.action?.label)} />,
    })
  }

  Heading(id: string, { content }: Items['Heading']): void {
    // Headings start at level 1 and go one deeper for each section around them: 2 inside one
    // section, 3 inside two. HTML has no level beyond 6, so seven sections would still give 6.
    const level = Math.min(1 + this._renderState.numberOfNestedComponents('Section'), 6)
    this._push({
      id,
      type: 'Heading',
      focusable: false,
      node: <EditorHeading level={level}>{this._translateLabel(content)}</EditorHeading>,
    })
  }

  Library(id: string, item: LibraryItem): void {
    // Entries given as objects still work: AssetLibraryItem registers those the editor does not
    // know yet and then refers to them by id. One such entry is enough for the warning.
    if (item.entries.some((entry) => typeof entry !== 'string'))
      this._printWarning('library-entries', deprecatedEntries)
    // Counts as focusable only when it can be searched; the default matches the one in
    // AssetLibraryItem.
    const focusable = item.searchable ?? false
    this._push({ id, type: 'Library', focusable, node: <AssetLibraryItem {...item} /> })
  }

  Text(id: string, { content, align = 'left' }: Items['Text']): void {
    // Left is how a paragraph stands without further styling, so it adds no class.
    const alignment = { left: undefined, center: styles.alignCenter, right: styles.alignRight }[align]
    this._push({
      id,
      type: 'Text',
      focusable: false,
      node: <p className={classNames(styles.textParagraph, alignment)}>{this._translateLabel(content)}</p>,
    })
  }

  Spinner(id: string, props: Items['Spinner']): void {
    // A spinner may be declared without any props; it then shows only the progress circle.
    const label = this._translateLabel(props?.label)
    this._push({
      id,
      type: 'Spinner',
      focusable: false,
      node: (
        <div className={styles.spinner}>
          <CircularProgress />
          {label && <span className={styles.spinnerLabel}>{label}</span>}
        </div>
      ),
    })
  }

  Tabs(id: string, { tabs, value, setValue, isDisabled = false, inputLabel, inputLabelPosition }: TabsItem): void {
    // An unknown value falls back to the first tab. With tabs a and b and the value x, a is shown
    // and a warning is printed, but setValue is not called, so the owner keeps x. Without any
    // tabs, shown is undefined: there is no warning and no panel.
    const shown = tabs.find((tab) => tab.id === value) ?? tabs[0]
    if (shown && shown.id !== value)
      this._printWarning(
        `Tabs/UnknownValue/${id}`,
        `Tabs '${id}' has no tab with the id '${value}', so '${shown.id}' is shown as selected.`,
      )
    const name = `${this.name}-Tabs-${id}`
    // Only the children of the shown tab are declared; the builders in the other tabs do not run
    // until their tab is chosen.
    const nodes = this._collectChildren('Tabs', shown?.children, {})
    const row = this._row(id, { inputLabel, inputLabelPosition, isDisabled })
    this._push({
      id,
      type: 'Tabs',
      focusable: !isDisabled,
      node: (
        <Tabs className={styles.tabs} value={shown?.id ?? ''} onValueChange={setValue}>
          <SectionElement {...row} withSectionBlock>
            <Tabs.List aria-label={row.inputLabel} data-cy={name}>
              {tabs.map((tab) => {
                // A tab with only an icon takes its accessible name from the tooltip.
                const [label, tooltip] = [this._translateLabel(tab.label), this._translateLabel(tab.tooltip)]
                return (
                  <Tabs.Tab
                    key={tab.id}
                    value={tab.id}
                    data-cy={`${name}-${tab.id}`}
                    aria-label={label ?? tooltip}
                    tooltip={tooltip}
                    isActive={tab.isActive}
                    isDisabled={isDisabled || tab.isDisabled}
                    icon={tab.icon && <CustomIcon customIcon={tab.icon} iconSize="normal" />}
                  >
                    {label}
                  </Tabs.Tab>
                )
              })}
            </Tabs.List>
          </SectionElement>
          {shown && <Tabs.Panel value={shown.id}>{drawNodes(nodes)}</Tabs.Panel>}
        </Tabs>
      ),
    })
  }
}

/**
 * A component of its own because useScrollFadeMarkers is a hook, which must run while a component
 * renders and not in a builder method.
 */
function ScrollableSection({ title, children }: { readonly title?: string; readonly children: ReactNode }) {
  return (
    <Section ref={useScrollFadeMarkers()} title={title} className={styles.scrollableSection}>
      {children}
    </Section>
  )
}
