/*
 * Resolves the chosen id to a style once, and derives the rest from that object: the label, the
 * class names, the trigger's content and the checked menu row. The parent owns the choice. A pick
 * only calls `onChange`, and what is shown changes when a new `value` comes back. Because the same
 * `selected` object reaches both helpers, the trigger and the menu can't disagree about what is
 * chosen.
 */
import { ArrowRightIcon } from '@phosphor-icons/react/dist/csr/ArrowRight'
import { classNames } from 'basics/react'
import type { StyleSummary } from 'renderer/bridge'
import { styleStatusLabel } from 'renderer/rules'
import { SwatchDots } from '../marks/SwatchDots'
import type { MenuEntry } from '../menus/MenuEntries'
import { Picker } from '../menus/Picker'
import './pickers.css'

interface Properties {
  readonly brands: readonly StyleSummary[]
  /**
   * An id that matches no entry in `brands` is treated like null or undefined: no style is chosen.
   */
  readonly value: string | null | undefined
  readonly onChange: (styleId: string | null) => void
  readonly onManage: () => void
  /** In a composer's toolbar, on the start page, or beside a design as a reminder. */
  readonly variant?: 'toolbar' | 'start' | 'indicator'
  readonly disabled?: boolean
  /**
   * Its menu entry needs both this handler and a chosen style, so passing the handler alone shows
   * nothing.
   */
  readonly onShowStyle?: () => void
}

/** The style that a design applies. */
export function StylePicker({
  brands,
  value,
  onChange,
  onManage,
  variant = 'toolbar',
  disabled,
  onShowStyle,
}: Properties) {
  // An id left over from a style that is gone gives undefined here, so the picker reads "none" and
  // checks "No style". It doesn't call `onChange`, so the stale id stays with the parent until
  // someone picks.
  const selected = brands.find(({ id }) => id === value)
  return (
    <Picker
      label={`Style: ${selected?.name ?? 'none'}`}
      title={selected ? `Style for this design: ${selected.name}` : 'Pick the style this design applies'}
      className={classNames(
        variant === 'indicator' ? 'brand-indicator' : 'picker-trigger brand-trigger',
        variant === 'start' && 'is-labelled',
        selected && 'has-brand',
      )}
      disabled={disabled}
      align="left"
      trigger={<StyleTrigger variant={variant} selected={selected} />}
      menuLabel="Style"
      entries={styleEntries({ brands, selected, onChange, onManage, onShowStyle })}
    />
  )
}

function StyleTrigger({
  variant,
  selected,
}: {
  readonly variant: Properties['variant']
  readonly selected: StyleSummary | undefined
}) {
  // Only this variant has a fixed caption above the value, so with no style it can say "None". The
  // other variants have no caption and fall back to the word "Style", which keeps the button
  // understandable.
  if (variant === 'start') {
    return (
      <span className="picker-stack">
        <span className="picker-caption truncate">Choose Style</span>
        <span className="picker-value">
          {selected && <SwatchDots swatches={selected.swatches} />}
          <span className="truncate">{selected?.name ?? 'None'}</span>
        </span>
      </span>
    )
  }
  // The indicator draws its dots even without a style, passing undefined swatches. The toolbar
  // draws them only for a chosen style, so without one it shows just the word.
  return (
    <>
      {(selected || variant === 'indicator') && <SwatchDots swatches={selected?.swatches} />}
      <span className="picker-value">{selected?.name ?? 'Style'}</span>
    </>
  )
}

/**
 * Builds the rows in a fixed order: "No style", the styles as given, a note if there are none, a
 * separator, then the actions. With an empty `brands` the menu still offers "No style" and "Manage
 * styles".
 */
function styleEntries({
  brands,
  selected,
  onChange,
  onManage,
  onShowStyle,
}: Pick<Properties, 'brands' | 'onChange' | 'onManage' | 'onShowStyle'> & {
  readonly selected: StyleSummary | undefined
}): readonly MenuEntry[] {
  return [
    {
      key: 'none',
      label: 'No style',
      leading: <SwatchDots />,
      checked: !selected,
      // Null is how the parent learns that the style was removed; no style id stands for it.
      onSelect: () => onChange(null),
    },
    ...brands.map(
      (style): MenuEntry => ({
        key: `style:${style.id}`,
        label: style.name,
        leading: <SwatchDots swatches={style.swatches} />,
        checked: style === selected,
        hint: styleHint(style),
        // The row is checked by object identity, which works because `selected` was found in this
        // same array. If two entries shared an id, only the first would be checked.
        onSelect: () => onChange(style.id),
      }),
    ),
    ...(brands.length === 0
      ? [
          {
            type: 'note' as const,
            key: 'empty',
            text: 'No styles yet. Extract one from your website or guidelines.',
          },
        ]
      : []),
    { type: 'separator', key: 'actions' },
    ...(onShowStyle && selected
      ? [{ type: 'action' as const, key: 'show', label: 'Show style tab', onSelect: onShowStyle }]
      : []),
    {
      type: 'action',
      key: 'manage',
      label: 'Manage styles',
      trailing: <ArrowRightIcon size={14} />,
      onSelect: onManage,
    },
  ]
}

/** What keeps a style from being an ordinary one, if anything does. */
function styleHint(style: StyleSummary): string | undefined {
  // A pack is named as such whether or not it is ready, so this test comes first. Otherwise a
  // ready style gets no hint, and one that isn't ready shows its status.
  if (style.pack) return 'pack'
  return style.ready ? undefined : styleStatusLabel(style)
}
