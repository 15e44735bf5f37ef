/** How one outdated part of a configuration is still taken: rewritten, warned of, or made up for on the running engine. */
export interface ConfigMigration<Config, Engine> {
  migrateConfigObject?(config: Config): Config
  warnKeys?(config: Config): string | readonly string[] | undefined
  applyFallback?(config: Config, engine: Engine): void
}

type Migrations<Config, Engine> = readonly ConfigMigration<Config, Engine>[]

/**
 * A migration sees what the ones before it have rewritten, so their order counts. One without
 * `migrateConfigObject` passes the configuration on as it is.
 */
export function migrateConfiguration<Config, Engine>(
  migrations: Migrations<Config, Engine>,
  config: Config | undefined,
): Config | undefined {
  if (!config) return config
  return migrations.reduce((migrated, migration) => migration.migrateConfigObject?.(migrated) ?? migrated, config)
}

/**
 * `flatMap` takes a single string or a list alike, and the empty list makes a migration with
 * nothing to say vanish from the result.
 */
export function collectMigrationWarnings<Config, Engine>(
  migrations: Migrations<Config, Engine>,
  config: Config | undefined,
): string[] {
  if (!config) return []
  return migrations.flatMap((migration) => migration.warnKeys?.(config) ?? [])
}

/**
 * Runs the fallbacks in list order. One that throws keeps the later ones from running, so a
 * fallback has to catch what it can live without.
 */
export function applyMigrationFallbacks<Config, Engine>(
  migrations: Migrations<Config, Engine>,
  config: Config | undefined,
  engine: Engine,
): void {
  if (!config) return
  for (const migration of migrations) migration.applyFallback?.(config, engine)
}
