/*
 * Lists the looks of the button by name, one element for each. They cover icons, variants,
 * colours, active and selected states, the ways of being disabled or loading, and sizes. The
 * handlers are left out, since only the drawing matters to these states.
 */
import type { Specimens } from 'tools/parts/Specimens'
import { Button, PlainToggleButton } from '.'

/**
 * Buttons with an icon alone carry an `aria-label`, as they have no text to be named by.
 * `isDisabled` sets the real `disabled` attribute, `isDisabledFocusable` only `aria-disabled`. The
 * 40 % state gives the ring a fixed value, and the narrow one squeezes a long text into 90 pixels.
 */
export default {
  part: 'Button',
  states: {
    regular: <Button>Save</Button>,
    'with icon': <Button icon="@zelvan/Plus">Add page</Button>,
    'icon only': <Button icon="@zelvan/Plus" aria-label="Add" />,
    trailing: <Button trailingIcon="@zelvan/ChevronDown">Regular</Button>,
    plain: <Button variant="plain">Cancel</Button>,
    'plain icon': <Button variant="plain" icon="@zelvan/Adjustments" aria-label="Adjust" />,
    accent: <Button color="accent">Export</Button>,
    danger: <Button color="danger">Delete</Button>,
    'plain accent': (
      <Button variant="plain" color="accent">
        Reset
      </Button>
    ),
    'plain danger': (
      <Button variant="plain" color="danger">
        Remove
      </Button>
    ),
    active: <Button isActive>Active</Button>,
    'active, pill': (
      <Button variant="plain" isActive activeStateStyle="pill">
        Text
      </Button>
    ),
    'text variable': (
      <Button variant="plain" isActive activeStateStyle="pill" activeStateColor="textVariable">
        Name
      </Button>
    ),
    selected: (
      <Button variant="plain" isSelected>
        Layers
      </Button>
    ),
    disabled: <Button isDisabled>Disabled</Button>,
    'disabled, focusable': <Button isDisabledFocusable>Why not</Button>,
    loading: <Button isLoading>Exporting</Button>,
    'loading, 40 %': (
      <Button isLoading loadingProgress={40}>
        Exporting
      </Button>
    ),
    large: <Button size="large">Large</Button>,
    toggle: <PlainToggleButton icon="@zelvan/TextBold" isActive aria-label="Bold" />,
    narrow: (
      <div style={{ width: 90 }}>
        <Button icon="@zelvan/Plus">A long name that doesn't fit</Button>
      </div>
    ),
  },
} satisfies Specimens
