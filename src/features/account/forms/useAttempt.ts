import { useRef, useState } from 'react';

type Attempt<Answer> = {
  send: () => Promise<Answer>;
  onSuccess: (answer: Answer) => void;
  onFailure: (error: unknown) => void;
};

/** Sends what a form holds, one attempt at a time. */
export const useAttempt = () => {
  const [loading, setLoading] = useState(false);
  const isUnderWay = useRef(false);

  const attempt = async <Answer>({ send, onSuccess, onFailure }: Attempt<Answer>) => {
    // The cover over the form comes with the next drawing; a second tap may be quicker.
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    setLoading(true);
    const end = await send().then(
      (answer) => () => onSuccess(answer),
      (error: unknown) => () => onFailure(error),
    );
    isUnderWay.current = false;
    setLoading(false);
    end();
  };

  return { attempt, loading };
};
