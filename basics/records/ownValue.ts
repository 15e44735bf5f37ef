/** What a table says of a name from outside, which may also be that of something every object has, such as "constructor". */
export const ownValue = <Value>(table: Readonly<Record<string, Value>> | undefined, name: string): Value | undefined =>
  table && Object.hasOwn(table, name) ? table[name] : undefined
