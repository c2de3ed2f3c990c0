/*
 * Holds the open sessions in memory, each a pair of tokens with their own ends. `open` makes a
 * pair, `findPersonId` accepts the access token until it ends, and `refresh` renews the same
 * session in place.
 */
import { createSecret } from '@/server/core/secrets';

type Session = {
  personId: string;
  accessToken: string;
  accessEnds: number;
  refreshToken: string;
  refreshEnds: number;
};

const ACCESS_LIFE_MS = 15 * 60 * 1000;
const REFRESH_LIFE_MS = 30 * 24 * 60 * 60 * 1000;

/** Who is signed in. An access token is short-lived; a refresh token serves once. */
export class Sessions {
  private sessions: Session[] = [];
  /** False: a refresh answers a new access token alone, and the refresh token stays in force. */
  areRefreshTokensRotated = true;

  open(personId: string): { accessToken: string; refreshToken: string } {
    const session = {
      personId,
      accessToken: createSecret(),
      accessEnds: Date.now() + ACCESS_LIFE_MS,
      refreshToken: createSecret(),
      refreshEnds: Date.now() + REFRESH_LIFE_MS,
    };
    // Earlier sessions of the same person stay open beside the new one.
    this.sessions.push(session);
    return { accessToken: session.accessToken, refreshToken: session.refreshToken };
  }

  refresh(refreshToken: string): { accessToken: string; refreshToken?: string } | null {
    const session = this.sessions.find((held) => held.refreshToken === refreshToken);
    if (!session || session.refreshEnds < Date.now()) return null;
    // The former access token stops working at once, even if it had time left.
    session.accessToken = createSecret();
    session.accessEnds = Date.now() + ACCESS_LIFE_MS;
    // Here `refreshEnds` is not moved, so the session still ends 30 days after the refresh token
    // was made.
    if (!this.areRefreshTokensRotated) return { accessToken: session.accessToken };
    session.refreshToken = createSecret();
    session.refreshEnds = Date.now() + REFRESH_LIFE_MS;
    return { accessToken: session.accessToken, refreshToken: session.refreshToken };
  }

  findPersonId(accessToken: string): string | undefined {
    return this.sessions.find(
      (session) => session.accessToken === accessToken && session.accessEnds > Date.now(),
    )?.personId;
  }

  close(refreshToken: string): void {
    // The access token goes with its session, and an unknown token changes nothing.
    this.sessions = this.sessions.filter((session) => session.refreshToken !== refreshToken);
  }

  expireAccessTokens(): void {
    // Refresh tokens are left alone, so the next `refresh` brings the session back to life.
    for (const session of this.sessions) session.accessEnds = 0;
  }
}
