import { EventStreams } from '@/server/core/event-streams';
import { Faults } from '@/server/core/faults';
import { RequestLog } from '@/server/core/request-log';
import { Sessions } from '@/server/core/sessions';
import { seedPeople } from '@/server/people/seed-people';
import type { RealtimeEvent } from '@/shared/api/realtime-events';

/**
 * What the service remembers, made anew at its start and at every reset. Each family keeps its own
 * slice beside it.
 */
export const createState = () => ({
  people: seedPeople(),
  sessions: new Sessions(),
  realtime: new EventStreams<RealtimeEvent>(),
  log: new RequestLog(),
  faults: new Faults(),
});

export type State = ReturnType<typeof createState>;
