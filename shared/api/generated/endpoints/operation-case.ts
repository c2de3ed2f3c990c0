/** What one operation must send, as the server's description has it. */
export type OperationCase = {
  /** Name of the request function. */
  name: string;
  /** Method, path with its `{placeholders}`, and the query that `params` must give. */
  sends: string;
  params?: object;
  /** Sample of the JSON body; an operation without one sends neither body nor Content-Type. */
  data?: unknown;
};
