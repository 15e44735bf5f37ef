/*
 * Draws a column heading as a button that passes presses to `onSort`, showing the direction as an
 * arrow and announcing it through `aria-sort`, with the arrow hidden from screen readers.
 */
import type { SortHead } from './useSortableRows'
import './tables.css'

const marks = { up: '↑', down: '↓' }
const announced = { up: 'ascending', down: 'descending' } as const

export const SortHeader = ({ sort, onSort, label }: SortHead & { readonly label: string }) => (
  <th scope="col" aria-sort={sort ? announced[sort] : 'none'}>
    <button type="button" className="sort-head" onClick={onSort}>
      {label}
      <span aria-hidden="true">{sort && marks[sort]}</span>
    </button>
  </th>
)
