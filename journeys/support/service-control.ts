/*
 * Turns method calls on a proxy into POST requests to the service's control address. The method's
 * name ends the path, the arguments travel as a JSON array, and a failed status becomes an Error
 * with the answer's text.
 */
import type { Control } from '@/server/control';

type Remote<Commands> = {
  /**
   * A command's plain answer becomes a promise, as it now crosses the network.
   */
  [Name in keyof Commands]: Commands[Name] extends (...values: infer Values) => infer Answer
    ? (...values: Values) => Promise<Answer>
    : never;
};

export type ServiceControl = Remote<Control>;

/** The commands of the service at that address. */
export const controlService = (address: string): ServiceControl =>
  new Proxy({} as ServiceControl, {
    get:
      (_, command: string) =>
      async (...values: unknown[]) => {
        const answer = await fetch(`${address}/__control/${command}`, {
          method: 'POST',
          body: JSON.stringify(values),
        });
        if (!answer.ok) throw new Error(await answer.text());
        return answer.json();
      },
  });
