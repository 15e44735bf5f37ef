/*
 * Draws the icon of a design type from a table of path data. The type arrives as any string, is
 * checked against the known design types, and then picks its entry, whose outline is stroked and
 * whose optional solid part is filled, both in the colour of the surrounding text. The icon is
 * hidden from screen readers, so the type has to be told in words elsewhere if it matters.
 */
import { type DesignType, isDesignType } from 'renderer/rules'

/** Outlines on a 24-unit grid; `fill` is for the one part that is solid. */
const drawings: Readonly<Record<DesignType, { readonly outline: string; readonly fill?: string }>> = {
  image: {
    outline:
      'M6 3.5h12A2.5 2.5 0 0 1 20.5 6v12a2.5 2.5 0 0 1-2.5 2.5H6A2.5 2.5 0 0 1 3.5 18V6A2.5 2.5 0 0 1 6 3.5ZM10.25 7a3.25 3.25 0 1 1 0 6.5 3.25 3.25 0 0 1 0-6.5ZM11.5 13.25V17h5.5v-5.5h-3.75',
  },
  print: {
    outline:
      'M5.5 3.5h6.25L15.5 7.25V17H5.5A1.5 1.5 0 0 1 4 15.5V5A1.5 1.5 0 0 1 5.5 3.5ZM11.5 3.75V7.5h3.75M7 10.75h5.5M7 13.75h3.5M18 9.5h.5A1.5 1.5 0 0 1 20 11v8a1.5 1.5 0 0 1-1.5 1.5H10A1.5 1.5 0 0 1 8.5 19.25',
  },
  product: {
    outline: 'M8.75 3.75 3.25 6.5l1.75 4.75 2.5-.75v9.25h9V10.5l2.5.75 1.75-4.75-5.5-2.75a3.4 3.4 0 0 1-6.5 0Z',
  },
  video: {
    outline: 'M5.5 4.75h13a2 2 0 0 1 2 2v10.5a2 2 0 0 1-2 2h-13a2 2 0 0 1-2-2V6.75a2 2 0 0 1 2-2Z',
    fill: 'M10 9.1v5.8a.5.5 0 0 0 .76.43l4.7-2.9a.5.5 0 0 0 0-.86l-4.7-2.9a.5.5 0 0 0-.76.43Z',
  },
  deck: { outline: 'M3 4.25h18M4.5 4.25V15.5h15V4.25M12 15.5v2.25M8.5 20.5l3.5-2.75 3.5 2.75M8 12l3-2.75 2 1.5 3-3' },
  photo: {
    outline:
      'M5.5 4.5h13a2 2 0 0 1 2 2v11a2 2 0 0 1-2 2h-13a2 2 0 0 1-2-2v-11a2 2 0 0 1 2-2ZM8.5 8a1.5 1.5 0 1 1 0 3 1.5 1.5 0 0 1 0-3ZM4 17l4.5-3.75 3 2.5 4.25-4.5 4.75 4.5',
  },
  '3d': { outline: 'M12 3.25 19.5 7.5v9L12 20.75 4.5 16.5v-9L12 3.25ZM4.75 7.65 12 11.75l7.25-4.1M12 11.75v8.75' },
  animated: { outline: 'M15 6.5a5.5 5.5 0 1 1 0 11 5.5 5.5 0 0 1 0-11ZM6.5 8H3.5M5.25 12H2.5M6.5 16H3.5' },
}

/** What kind of design something is; nothing for a type that this version doesn't know. */
export function JobTypeIcon({ type, size }: { readonly type: string | null | undefined; readonly size: number }) {
  // This also turns away null and undefined, and narrows the string to a key of `drawings`, so the
  // lookup below finds an entry.
  if (!isDesignType(type)) return null
  const { outline, fill } = drawings[type]
  // The view box stays at 24 units whatever the size, so the lines scale with the icon: at size 16
  // a stroke of 1.75 units is about 1.17 pixels wide.
  return (
    <svg
      width={size}
      height={size}
      viewBox="0 0 24 24"
      fill="none"
      stroke="currentColor"
      strokeWidth="1.75"
      strokeLinecap="round"
      strokeLinejoin="round"
      aria-hidden="true"
    >
      <path d={outline} />
      {fill && <path d={fill} fill="currentColor" stroke="none" />}
    </svg>
  )
}
