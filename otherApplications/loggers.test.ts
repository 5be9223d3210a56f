import { expect, test, vi } from 'vitest'
import { Logger, levels, log, logger } from './loggers'

test('each level goes its way, and only while it is switched on', () => {
  const written: unknown[] = []
  for (const stream of ['log', 'debug', 'info', 'error', 'warn'] as const)
    vi.spyOn(console, stream).mockImplementation(value => void written.push([stream, value]))
  const value = { a: 1 }
  levels.LOG = false
  Logger.log(value)
  log.log(value)
  log.error(7)
  log.print(value)
  logger.DEBUG = false
  logger.debug(value)
  logger.warn(value)
  logger.error(value)
  expect(written).toEqual([
    ['log', 'Error: 7'],
    ['log', value],
    ['info', value],
    ['error', value],
  ])
})
