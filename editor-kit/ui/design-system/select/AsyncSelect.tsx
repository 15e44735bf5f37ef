/*
 * Draws a select whose values are fetched when it opens. Opening runs `fetchAnew`, which takes the
 * state from waiting to success or error, and the content is drawn from the fetched values that
 * the query leaves. The query lives in the provider around it, so a search field in the content
 * and the filter here share it.
 */
import { type ReactNode, useContext, useMemo, useRef, useState } from 'react'
import { AsyncResult, type AsyncState } from '../layout'
import { Popover, type PopoverProps, PopoverReferenceContext } from '../popover'
import { filterValues } from './filterValues'
import styles from './Select.module.css'
import { noResultsIcon, type SelectContent } from './SelectBody'
import { useSelectContext } from './SelectContext'

export interface AsyncSelectProps<Value> extends Omit<PopoverProps, 'contentIsListbox' | 'children'> {
  /** Asked at each opening. */
  readonly fetchValues: () => Promise<readonly Value[]>
  readonly extractString?: (value: Value) => string
  readonly noResults?: ReactNode
  readonly children: readonly [
    PopoverProps['children'][0],
    (content: Omit<SelectContent<Value>, 'searchHeader'>) => ReactNode,
  ]
}

export function AsyncSelect<Value>({
  fetchValues,
  extractString,
  noResults = noResultsIcon,
  onOpen,
  onClose,
  children: [trigger, content],
  ...popover
}: AsyncSelectProps<Value>) {
  const { query, setQuery } = useSelectContext()
  const [values, setValues] = useState<readonly Value[]>([])
  const [state, setState] = useState<AsyncState>('waiting')
  const shown = useMemo(() => filterValues(values, query, extractString), [values, query, extractString])
  // Counts the openings. It is a ref because a fetch under way must read the newest number, and a
  // change of it needs no render.
  const opening = useRef(0)

  const fetchAnew = async (forceUpdate: () => void) => {
    const current = ++opening.current
    setState('waiting')
    // A failed fetch becomes undefined, which keeps it apart from an empty list: `[]` still counts
    // as a success.
    const fetched = await fetchValues().catch(() => undefined)
    // Opened again meanwhile: that answer is the one to show.
    if (current !== opening.current) return
    // After a failure the values of an earlier opening are kept, but the state is 'error'.
    if (fetched) setValues(fetched)
    setState(fetched ? 'success' : 'error')
    forceUpdate()
  }
  return (
    <Popover
      {...popover}
      contentIsListbox
      disableFocusTrap={popover.disableFocusTrap || state !== 'success' || values.length === 0}
      onOpen={(opened) => {
        fetchAnew(opened.forceUpdate)
        onOpen?.(opened)
      }}
      onClose={() => {
        // The provider outlasts the open list, so without this the next opening would still be
        // narrowed by the old query.
        setQuery('')
        onClose?.()
      }}
    >
      {trigger}
      {({ closePopover }) => (
        <OptionsFrame>
          <AsyncResult asyncState={state} showCircularSpinner>
            {() => (
              <>
                {content({ values: shown, closePopover })}
                {shown.length === 0 && noResults}
              </>
            )}
          </AsyncResult>
        </OptionsFrame>
      )}
    </Popover>
  )
}

/** Is there for the trigger to point at before there is a list. */
function OptionsFrame({ children }: { readonly children: ReactNode }) {
  const { reference, id } = useContext(PopoverReferenceContext)
  // Passes the reference on without the id: the frame bears it already, and `SelectOptions` would
  // put the same one on the list inside.
  const inner = useMemo(() => ({ reference }), [reference])
  return (
    <div id={id} className={styles.optionsContainer}>
      <PopoverReferenceContext value={inner}>{children}</PopoverReferenceContext>
    </div>
  )
}
