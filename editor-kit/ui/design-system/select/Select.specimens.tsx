/*
 * Builds sample selects: a short list, a searched one of 5,000 names, a fetched one and a filter
 * in a popover. The selects keep the chosen value in their own state and hand it to both trigger
 * and options, so a choice shows in both. Some are held open by spreading `opened` over their
 * properties.
 */
import { type ReactNode, useState } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { Button } from '../button'
import { FilterPopover } from '../filter-popover'
import { joinLabels } from '../labels'
import { Separator } from '../layout'
import type { PopoverTriggerProps } from '../popover'
import { Select } from '.'

const weights = ['Thin', 'Light', 'Regular', 'Medium', 'Semi bold', 'Bold', 'Extra bold', 'Black']
/**
 * The names run from '1 Grotesk' to '5000 Grotesk' and are all different, as they serve both as
 * keys and as values.
 */
const names = Array.from({ length: 5000 }, (_, position) => `${position + 1} Grotesk`)

/**
 * The trigger's properties are spread first, so the label and the icon set here win over any among
 * them. Without a value the button reads 'Choose'.
 */
const Trigger = ({ value, isOpen, trigger }: { value?: string; isOpen: boolean; trigger: PopoverTriggerProps }) => (
  <Button
    {...trigger}
    aria-label={joinLabels(value, 'Font weight')}
    trailingIcon={isOpen ? '@zelvan/TriangleUp' : '@zelvan/TriangleDown'}
  >
    {value ?? 'Choose'}
  </Button>
)

/**
 * Holds a list open without trapping the focus and without closing at a click elsewhere. `as
 * const` keeps 'bottom-start' from being widened to a string when the object is spread.
 */
const opened = { open: true, disableFocusTrap: true, closeOnOutsideClick: false, placement: 'bottom-start' } as const
/**
 * A fixed area, 170 pixels wide and 330 high, for a trigger and the list opened below it.
 */
const Room = ({ children }: { children: ReactNode }) => <div style={{ height: 330, width: 170 }}>{children}</div>

function Weights({ isOpen = false, isEmpty = false }: { isOpen?: boolean; isEmpty?: boolean }) {
  // With `isEmpty` nothing is chosen at first; otherwise it is 'Regular', which must be one of the
  // weights for its option to be shown as chosen.
  const [value, setValue] = useState<string | undefined>(isEmpty ? undefined : 'Regular')
  return (
    <Select placement="bottom-start" {...(isOpen && opened)}>
      {(trigger, popover) => <Trigger trigger={trigger} value={value} isOpen={popover.isOpen} />}
      {() => (
        <Select.Options value={value} onChange={setValue}>
          {weights.map((name) => (
            <Select.Option key={name} value={name} data-disabled={name === 'Black' ? 'true' : undefined}>
              {name}
            </Select.Option>
          ))}
          <Separator />
          <Select.Option value="custom" icon="@zelvan/Upload" isLoading={isOpen}>
            Upload your own
          </Select.Option>
        </Select.Options>
      )}
    </Select>
  )
}

function Typefaces({ isOpen = false, values = names }: { isOpen?: boolean; values?: readonly string[] }) {
  // Position 1999 holds '2000 Grotesk', so the chosen option lies far down the list. An empty
  // `values` gives undefined here, and the trigger reads 'Choose'.
  const [value, setValue] = useState<string | undefined>(values[1999])
  return (
    <Select
      values={values}
      searchPlaceholder="Search typefaces"
      clearButtonAriaLabel="Clear"
      placement="bottom-start"
      {...(isOpen && opened)}
    >
      {(trigger, popover) => <Trigger trigger={trigger} value={value} isOpen={popover.isOpen} />}
      {({ values: shown, searchHeader }) => (
        <Select.Options value={value} onChange={setValue} header={searchHeader}>
          {shown.map((name) => (
            <Select.Option key={name} value={name}>
              {name}
            </Select.Option>
          ))}
        </Select.Options>
      )}
    </Select>
  )
}

/**
 * Answers with the weights after 1.5 seconds, which leaves time to see the waiting state.
 * `setTimeout` hands its third argument to `resolve`.
 */
const later = () => new Promise<readonly string[]>((resolve) => setTimeout(resolve, 1500, weights))

/**
 * Starts without a value, and as each opening calls `later` again, the wait comes back each time.
 */
function Fetched() {
  const [value, setValue] = useState<string>()
  return (
    <Select.Async fetchValues={later} placement="bottom-start">
      {(trigger, popover) => <Trigger trigger={trigger} value={value} isOpen={popover.isOpen} />}
      {({ values }) => (
        <Select.Options value={value} onChange={setValue}>
          {values.map((name) => (
            <Select.Option key={name} value={name}>
              {name}
            </Select.Option>
          ))}
        </Select.Options>
      )}
    </Select.Async>
  )
}

function Filters() {
  // Undefined is both the start and the value of 'All', so choosing 'All' makes the filter
  // inactive again.
  const [kind, setKind] = useState<string>()
  return (
    <FilterPopover title="Filter" triggerAriaLabel="Filter typefaces" isActive={kind !== undefined}>
      <FilterPopover.Select
        name="kind"
        label="Kind"
        value={kind}
        onSelect={setKind}
        options={[
          { value: undefined, label: 'All' },
          { value: 'serif', label: 'Serif' },
          { value: 'sans', label: 'Sans serif' },
        ]}
      />
    </FilterPopover>
  )
}

/**
 * The states given `isOpen` are drawn open and stand in a `Room`; the others start closed, to be
 * opened by hand.
 */
export default {
  part: 'Select',
  states: {
    open: (
      <Room>
        <Weights isOpen />
      </Room>
    ),
    'searched, 5,000 values': (
      <Room>
        <Typefaces isOpen />
      </Room>
    ),
    'nothing there': (
      <Room>
        <Typefaces isOpen values={[]} />
      </Room>
    ),
    'to try': <Weights />,
    'without a value': <Weights isEmpty />,
    'long, to try': <Typefaces />,
    'fetched, to try': <Fetched />,
    'filters, to try': <Filters />,
  },
} satisfies Specimens
