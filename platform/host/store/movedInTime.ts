/** A record as if all of it had happened so much later. */
export function movedInTime<Kind>(record: Kind, milliseconds: number): Kind {
  return JSON.parse(JSON.stringify(record), (name, value) =>
    typeof value === 'number' && (name === 'at' || name.endsWith('At')) ? value + milliseconds : value,
  )
}
