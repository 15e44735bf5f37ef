/*
 * Declares the buttons, joined groups and dropdowns that the builders of different places share. A
 * method with children runs them first, in a nested state that gathers their nodes apart, then
 * pushes one node around them to the list that BuilderRenderHost draws through drawNodes. The kind
 * being nested also decides the default look of a button.
 */
import { classNames } from 'basics/react'
import { ButtonGroup, Menu } from 'editor-kit/ui/design-system'
import { Fragment } from 'react'
import styles from './BaseBuilder.module.css'
import { Builder, commonItemColor } from './Builder'
import type { BuilderNode } from './BuilderRenderState'
import collapsing from './CollapsingSeparators.module.css'
import type { ButtonGroupItem, ButtonItem, DropdownItem } from './itemProps'
import { ItemButton } from './items/ItemButton'
import { ItemPopover, PopoverClosing } from './items/ItemPopover'
import { ScrollFadeContainer } from './items/ScrollFadeContainer'

/** What a group of joined buttons can hold. */
export const groupable = ['Button', 'Dropdown', 'Select', 'experimental.Popover', 'Component']

/** The items that every place can show. Places add to them, or draw them in their own way. */
export abstract class BaseBuilder extends Builder {
  Button(id: string, { label, tooltip, variant, ...item }: ButtonItem): void {
    // What only panels show.
    const { inputLabel, inputLabelPosition, suffix, labelAlignment, ...button } = item
    this._push({
      id,
      type: 'Button',
      focusable: !item.isDisabled,
      color: item.color,
      node: (
        <ItemButton
          {...button}
          name={`${this.name}-Button-${id}`}
          label={this._translateLabel(label)}
          tooltip={this._translateLabel(tooltip)}
          variant={variant ?? this._defaultVariant}
        />
      ),
    })
  }

  ButtonGroup(id: string, { children }: ButtonGroupItem): void {
    // The children have taken their ids before the group asks for its own, so a child with the
    // group's id makes the push below skip the whole group. Children of a kind that doesn't fit
    // are dropped with a warning, yet their ids stay taken.
    const kept = this._keepKinds(this._pushChildren('ButtonGroup', children), groupable, 'ButtonGroup')
    // One accent button among plain ones makes the group accent; accent next to danger leaves it
    // without a colour.
    this._push({
      id,
      type: 'ButtonGroup',
      focusable: kept.some(({ focusable }) => focusable),
      node: (
        <ButtonGroup
          orientation={this._context.orientation}
          dataCy={`button-group-${id}`}
          color={commonItemColor(kept)}
        >
          {drawNodes(kept)}
        </ButtonGroup>
      ),
    })
  }

  Dropdown(id: string, { label, tooltip, variant, children, showIndicator = true, ...item }: DropdownItem): void {
    const closing = new PopoverClosing()
    // A list of children gets close merged into each entry's payload, a function gets it in its
    // argument. Either way they are declared now, while the render function runs, not when the
    // popover opens.
    const nodes = this._collectChildren('Dropdown', children, { close: closing.close })
    const { inputLabel, inputLabelPosition, suffix, ...button } = item
    this._push({
      id,
      type: 'Dropdown',
      focusable: !item.isDisabled,
      color: item.color,
      node: (
        <ItemPopover
          button={{
            ...button,
            name: `${this.name}-Dropdown-${id}`,
            label: this._translateLabel(label),
            tooltip: this._translateLabel(tooltip),
            variant: variant ?? this._defaultVariant,
          }}
          trailingIcon={showIndicator ? undefined : null}
          closing={closing}
          nodes={nodes}
        >
          <ScrollFadeContainer className={styles.dropdownScroller}>
            <Menu.Container className={classNames(styles.dropdownList, collapsing.row)}>
              {nodes.map(({ id, type, node }) =>
                type === 'Separator' ? <Fragment key={id}>{node}</Fragment> : <Menu.Item key={id}>{node}</Menu.Item>,
              )}
            </Menu.Container>
          </ScrollFadeContainer>
        </ItemPopover>
      ),
    })
  }

  /**
   * Looks at the innermost nesting alone: a button right inside a group is regular, but one in a
   * dropdown inside that group is plain again.
   */
  protected get _defaultVariant(): 'regular' | 'plain' {
    return this._currentNesting === 'ButtonGroup' ? 'regular' : 'plain'
  }
}

/**
 * Ids can serve as keys because push refuses a repeated one.
 */
export const drawNodes = (nodes: readonly BuilderNode[]) =>
  nodes.map(({ id, node }) => <Fragment key={id}>{node}</Fragment>)
