/** The elements of a timeline as records, without the parts that draw them. */
export {
  clampToBounds,
  endOf,
  type TimelineElement,
  type TimelineTrack,
  trimElementEnd,
  trimElementStart,
} from '../tracks/TimelineTrack'
